namespace GaleFront.Desktop;

/// <summary>Something about the machine or the options keeps the program from starting. The message is the one line that the player sees.</summary>
public sealed class StartupException(string message, Exception? cause = null) : Exception(message, cause);
