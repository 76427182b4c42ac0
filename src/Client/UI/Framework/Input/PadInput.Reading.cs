using static InputController;

public sealed partial class PadInput
{
    public static bool GetButton(ActionType action) => IsAny(action, static source => source.isPress);

    public static bool GetButtonDown(ActionType action) => IsAny(action, static source => source.isDown);

    public static bool GetButtonUp(ActionType action) => IsAny(action, static source => source.isUp);

    public static float GetValue(ActionType action)
    {
        var sum = 0f;
        if (assignedMap.TryGetValue(action, out var sources))
        {
            foreach (var source in sources)
                sum += source.value01;
        }
        return Math.Clamp(sum, 0, 1);
    }

    public static float GetValue(ActionAxisType axis) =>
        axisMap.TryGetValue(axis, out var pack) ? GetValue(pack.positive) - GetValue(pack.negative) : 0;

    public static Vector2 GetValue(ActionStickType stick) =>
        stickMap.TryGetValue(stick, out var pack) ? new(GetValue(pack.x), GetValue(pack.y)) : Vector2.Zero;

    static bool IsAny(ActionType action, Func<InputSource, bool> test)
    {
        if (!assignedMap.TryGetValue(action, out var sources))
            return false;
        foreach (var source in sources)
        {
            if (test(source))
                return true;
        }
        return false;
    }
}
