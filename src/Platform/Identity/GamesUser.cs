using GaleFront.Engine.Textures;

namespace GaleFront.Platform.Identity;

/// <summary>The player as the games service knows them.</summary>
public sealed record GamesUser(string Id, string Name, Texture? Avatar = null);
