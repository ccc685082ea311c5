/*
 * Names the places on a body for which garments are made.
 */
namespace Quenvar.Art;

public enum BodySlot { Body, Hair, HairTop, Beard, Top, Bottom, Shoes, Hat, Glasses, Necklace, Back, Tool, Bag }
