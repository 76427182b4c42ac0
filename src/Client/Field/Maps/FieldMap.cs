/// <summary>The map on which characters walk.</summary>
public static class FieldMap
{
    public static MapGround? ground { get; private set; }

    /// <summary>The point of the ground below or above a place; without a map the place itself, beyond its edge none.</summary>
    public static Vector3? OnGround(Vector3 place)
    {
        if (ground is not { } map)
            return place;
        return map.Heights.At(place.X, place.Z) is { } height ? place with { Y = height } : null;
    }

    /// <summary>Makes a map the one on which characters walk.</summary>
    internal static void Open(MapScene map) => ground = map.Ground;

    public static void Close() => ground = null;
}
