namespace Engine;

public struct Particle
{
    public Vector3 Position, Velocity;

    /// <summary>Pitch, yaw and roll in degrees. Particles that face the camera use only the roll.</summary>
    public Vector3 Angles;

    /// <summary>Speed of the roll in degrees per second.</summary>
    public float Spin;

    public float Size;

    /// <summary>Age and lifetime in seconds.</summary>
    public float Age, Life;
}

/// <summary>Range from which a random number is chosen for each particle.</summary>
public readonly record struct Spread(float Min, float Max)
{
    public float Next() => Min == Max ? Min : GameRandom.Range(Min, Max);

    public static implicit operator Spread(float value) => new(value, value);
    public static Spread operator *(Spread spread, float factor) => new(spread.Min * factor, spread.Max * factor);
}
