/*
 * Stages of a touch, which UniversalInput works out at each read.
 */
namespace Quenvar.Common;

public enum TouchPhase { Began, Moved, Stationary, Ended }
