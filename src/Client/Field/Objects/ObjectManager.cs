/// <summary>Objects on the map that characters can use. So far these are only chairs.</summary>
public sealed class ObjectManager : Component
{
    static readonly string[] objectTagNames = ["Chair"];

    readonly List<Transform> layoutObjectList = [];

    /// <summary>Registers all usable objects among an object's children.</summary>
    public void AddObject(SceneObject? mapObject)
    {
        if (!mapObject.Exists())
            return;
        if (objectTagNames.Contains(mapObject.Tag))
            layoutObjectList.Add(mapObject.Transform);
        foreach (var child in mapObject.Children)
            AddObject(child);
    }

    /// <summary>Removes all usable objects among an object's children.</summary>
    public void Remove(SceneObject mapObject) => layoutObjectList.RemoveAll(thing => !thing.Object.Exists() || IsBelow(thing.Object, mapObject));

    public static bool IsChair(string tagName) => tagName == objectTagNames[0];

    /// <summary>Returns the position of a character that sits on a chair.</summary>
    public static Vector3 GetSitdownChairPosition(Transform chair) => GetSitdownChairPosition(chair.Position, chair.Rotation, chair.LocalScale.Z);

    public static Vector3 GetSitdownChairPosition(Vector3 position, Quaternion rotation, float depth) =>
        position + Vector3.Transform(Vector3.UnitZ, rotation) * (depth / 2) - new Vector3(0, 0.5f, 0);

    public void Reset() => layoutObjectList.Clear();

    /// <summary>Returns the nearest usable object within a distance that nobody else is using.</summary>
    public Transform? GetNearPosObject(Vector3 position, float distance, string tagName, FieldPlayerController user) => layoutObjectList
        .Where(thing => thing.Object.Exists() && thing.Object.Tag == tagName && Vector3.Distance(thing.Position, position) <= distance && !IsTaken(thing, user))
        .MinBy(thing => Vector3.DistanceSquared(thing.Position, position));

    static bool IsTaken(Transform chair, FieldPlayerController user)
    {
        const float breadth = 0.3f;
        var seat = GetSitdownChairPosition(chair);
        return SceneManager.opcManager.opcList.Append(PlayerController.inst)
            .Any(other => other != user && other.isEmotioning && CommonUtilBase.IsDistanceInRangeXZ(other.Transform.Position, seat, breadth));
    }

    static bool IsBelow(SceneObject? thing, SceneObject top)
    {
        while (thing is not null && thing != top)
            thing = thing.Parent;
        return thing is not null;
    }
}
