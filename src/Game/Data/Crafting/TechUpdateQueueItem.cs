namespace GaleFront.Game.Data.Crafting;

/// <summary>A technology that is being researched.</summary>
public sealed record TechUpdateQueueItem(int Level, int Sid, int Duration, int End);
