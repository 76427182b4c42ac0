namespace Engine;

/// <summary>State of a finger in the current frame.</summary>
public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger on the screen. Positions are in pixels from the lower left corner.</summary>
/// <param name="Start">Position where the finger first touched the screen.</param>
/// <param name="Travel">Greatest distance from the start so far, which distinguishes a drag from a tap.</param>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Movement, bool IsIndirect = false, Vector2 Start = default, float Travel = 0);
