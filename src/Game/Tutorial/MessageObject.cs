namespace GaleFront.Game.Tutorial;

/// <summary>One of a step's messages.</summary>
/// <param name="heromessage">Spoken by a hero with a portrait, instead of standing in the plain box.</param>
/// <param name="speakerSid">0 for the sergeant.</param>
/// <param name="showTime">Real seconds until it closes by itself; 0 for the overlay's own time, and below 0 for never.</param>
public sealed record MessageObject(string messageKey = "", bool heromessage = false, int speakerSid = 0, float showTime = 0);
