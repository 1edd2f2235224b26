namespace GaleFront.Game.Data.Chests;

/// <summary>A chest that belongs to an event.</summary>
public sealed class DataCardboxEvent : StorageObject;
