namespace Engine;

/// <summary>Fades or disables an object together with everything below it.</summary>
public sealed class GroupState : Component
{
    /// <summary>Opacity of the object and everything below it, 0 to 1.</summary>
    [field: Bound]
    public float Alpha
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            UiChanges.Content++;
        }
    } = 1;

    /// <summary>Whether the object and everything below it can be clicked.</summary>
    [field: Bound]
    public bool BlocksInput
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Get<Selectable>()?.RefreshLook();
        }
    } = true;

    /// <summary>Whether controls on and below the object react to input.</summary>
    [field: Bound]
    public bool Interactable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Get<Selectable>()?.RefreshLook();
        }
    } = true;

    /// <summary>Returns the opacity of an object that results from all groups on and above it.</summary>
    public static float AlphaOf(SceneObject thing)
    {
        var alpha = 1f;
        for (var at = thing; at is not null; at = at.Parent)
            alpha *= at.Get<GroupState>() is { Enabled: true } group ? group.Alpha : 1;
        return alpha;
    }

    /// <summary>Whether all groups on and above an object allow its controls to react to input.</summary>
    public static bool LetsReact(SceneObject thing)
    {
        for (var at = thing; at is not null; at = at.Parent)
        {
            if (at.Get<GroupState>() is { Enabled: true, Interactable: false })
                return false;
        }
        return true;
    }
}
