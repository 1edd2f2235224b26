namespace GaleFront.Engine.Animation;

/// <summary>The states of an animator; it starts in the first.</summary>
/// <param name="FromAnyState">Tried before the current state's own transitions.</param>
public sealed record StateMachine(AnimatorState[] States, Transition[] FromAnyState, Drive[] Drives);

/// <param name="Clips">The variants, of which the <paramref name="Variant"/> parameter picks one on entry.</param>
/// <param name="Offset">A parameter that shifts a loop, so that neighbours do not move in step.</param>
public sealed record AnimatorState(string Name, Clip[] Clips, int? Variant, int? Offset, Transition[] Transitions);

/// <param name="AtEnd">Waits until the clip has played through once.</param>
public sealed record Transition(int Target, Condition[] Conditions, bool AtEnd, float Fade);

/// <summary>A parameter must have a value; a set bool or trigger is 1.</summary>
public readonly record struct Condition(int Parameter, float Value);

/// <summary>Adds a multiple of a float parameter to a node's channel, whatever the state.</summary>
public sealed record Drive(string Node, Channel Channel, Vector3 PerUnit, int Parameter);
