namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>One row of the <see cref="WindowTable"/>.</summary>
/// <param name="Build">Null for a window that is coming soon.</param>
public sealed record WindowTemplate(Type Class, Func<Window>? Build, WindowFlags Flags)
{
    public string Name => Build is { Method: var builder } ? $"{builder.DeclaringType?.Name}.{builder.Name}" : "(coming soon)";
}
