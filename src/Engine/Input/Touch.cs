namespace Engine;

/// <summary>What a finger did in this frame.</summary>
public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>One finger on the screen; positions in pixels from the lower left corner.</summary>
/// <param name="Start">Where it came down.</param>
/// <param name="Travel">How far it has been from there.</param>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Movement, bool IsIndirect = false, Vector2 Start = default, float Travel = 0);
