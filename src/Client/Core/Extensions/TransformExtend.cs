/// <summary>
/// Changes a single axis of a transform's local position or local scale. The vectors are structs
/// behind properties, so a component cannot be assigned in place; each method reads the vector,
/// builds a new one and assigns it as a whole. The other two axes keep their values. The Set
/// methods replace the component, while the Add methods shift it.
/// </summary>
public static class TransformExtend
{
    public static void SetLocalPosX(this Transform transform, float posx) =>
        transform.LocalPosition = transform.LocalPosition with { X = posx };

    public static void SetLocalPosY(this Transform transform, float posy) =>
        transform.LocalPosition = transform.LocalPosition with { Y = posy };

    public static void SetLocalPosZ(this Transform transform, float posz) =>
        transform.LocalPosition = transform.LocalPosition with { Z = posz };

    /// <summary>
    /// Builds on the current value, so repeated calls add up: from X = 2, adding 3 twice gives 8.
    /// </summary>
    public static void AddLocalPosX(this Transform transform, float addx) => transform.LocalPosition += new Vector3(addx, 0, 0);

    public static void AddLocalPosY(this Transform transform, float addy) => transform.LocalPosition += new Vector3(0, addy, 0);

    public static void AddLocalPosZ(this Transform transform, float addz) => transform.LocalPosition += new Vector3(0, 0, addz);

    public static void SetLocalScaleX(this Transform transform, float scale) =>
        transform.LocalScale = transform.LocalScale with { X = scale };

    public static void SetLocalScaleY(this Transform transform, float scale) =>
        transform.LocalScale = transform.LocalScale with { Y = scale };

    public static void SetLocalScaleZ(this Transform transform, float scale) =>
        transform.LocalScale = transform.LocalScale with { Z = scale };
}
