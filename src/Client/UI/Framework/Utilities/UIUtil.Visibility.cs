public static partial class UIUtil
{
    public static void Visible(SceneObject? obj, bool visible)
    {
        if (!obj.Exists())
            return;
        var group = obj.GroupState;
        group.Alpha = visible ? 1 : 0;
        group.BlocksInput = visible;
        group.Interactable = visible;
    }

    public static void Interactable(SceneObject? obj, bool enable)
    {
        if (obj.Exists())
        {
            obj.GroupState.BlocksInput = enable;
            obj.GroupState.Interactable = enable;
        }
    }

    /// <summary>Enables or disables an object. A disabled object is grey and ignores input, but can still be selected with a pad.</summary>
    public static void Valid(SceneObject? obj, bool valid)
    {
        if (!obj.Exists())
            return;
        // Makes disabled buttons transparent, except those that have a separate picture for the disabled state, as most buttons do.
        obj.GroupState.Alpha = valid || obj.Get<Selectable>() is { Look.DisabledSprite: not null } ? 1 : 0.5f;
        obj.GroupState.BlocksInput = valid;
    }

    public static bool IsVisible(SceneObject? obj) =>
        obj.Exists() && obj.GroupState is { Interactable: true, BlocksInput: true, Alpha: > 0 };

    public static void Visible(Component? component, bool visible) => Visible(component?.Object, visible);
    public static void Interactable(Component? component, bool enable) => Interactable(component?.Object, enable);
    public static void Valid(Component? component, bool valid) => Valid(component?.Object, valid);
    public static bool IsVisible(Component? component) => IsVisible(component?.Object);
}
