namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>One row of the <see cref="WindowTable"/>.</summary>
public sealed record WindowTemplate(Type Class, Func<Window> Build, WindowFlags Flags)
{
    public string Name => $"{Build.Method.DeclaringType?.Name}.{Build.Method.Name}";
}
