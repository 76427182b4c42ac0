namespace Engine;

/// <summary>Shows, fades and switches an object together with everything below it.</summary>
public sealed class GroupState : Component
{
    /// <summary>Multiplies the alpha of everything below, 0 to 1.</summary>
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

    /// <summary>Whether pointers hit the object and what is below it.</summary>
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

    /// <summary>Whether controls below react.</summary>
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

    /// <summary>How much of an object is seen, with all groups on and above it.</summary>
    public static float AlphaOf(SceneObject thing)
    {
        var alpha = 1f;
        for (var at = thing; at is not null; at = at.Parent)
            alpha *= at.Get<GroupState>() is { Enabled: true } group ? group.Alpha : 1;
        return alpha;
    }

    /// <summary>Whether no group on or above an object keeps its controls from reacting.</summary>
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
