/// <summary>Finds the object on the map that the player has just tapped or clicked.</summary>
public static class TapManager
{
    static readonly List<RayHit> Hits = [];

    /// <summary>
    /// Gets the screen position at which a one-finger tap, or a click, has ended in this frame. Drags that turn the camera do not count.
    /// </summary>
    public static bool GetTapPosition(out Vector2 pos)
    {
        var events = EventSystem.Current;
        var isTap = Input.Touches.Count > 0
            ? Input.Touches is [{ Phase: TouchPhase.Ended, Travel: var way }] && way <= (events?.FingerThreshold ?? 0)
            : Input.WentUp(KeyCode.Mouse0) && Input.MouseTravel <= (events?.DragThreshold ?? 0);
        pos = isTap ? Input.PointerPosition : default;
        return isTap;
    }

    /// <summary>Returns the first object under the tap that the predicate accepts. Taps on buttons do not reach the map.</summary>
    public static SceneObject? GetTapObject(float distance, Predicate<SceneObject> predicate)
    {
        if (!GetTapPosition(out var pos) || Camera.Main is not { } camera
            || EventSystem.Current?.FindHit(pos) is { } control && control.Object.Get<TouchScreen>() is not { TakesTaps: true })
            return null;
        var (origin, direction) = camera.ScreenToRay(pos);
        Physics.RayAll(origin, direction, distance, -1, Hits);
        return Hits.Select(hit => hit.Collider.Object).FirstOrDefault(thing => predicate(thing));
    }
}
