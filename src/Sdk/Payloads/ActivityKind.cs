namespace ZandrelSDK;

/// <summary>What an event is about. Values are kept.</summary>
public enum ActivityKind { Install, Session, Event, AttUpdate, AdImpression }
