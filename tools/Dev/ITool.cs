namespace GaleFront.Dev;

/// <summary>A command of ./dev. Every class that implements this is offered.</summary>
internal interface ITool
{
    Command Describe();
}
