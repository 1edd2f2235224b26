using System.Text.Json.Serialization;

namespace GaleFront.Server.Storage;

/// <summary>The stored form of a player. Renaming a property of <see cref="Player"/> or its records loses that value.</summary>
[JsonSourceGenerationOptions(IgnoreReadOnlyProperties = true)]
[JsonSerializable(typeof(Player))]
internal sealed partial class PlayerJson : JsonSerializerContext;
