/*
 * Destroys scene objects and components in two steps. Add marks a thing as dying and queues it;
 * Flush moves the due entries of the timed list into that queue and then buries what is in it.
 * Burying an object ends its whole tree, children before the object's own components, and detaches
 * just the top.
 */
namespace Engine;

/// <summary>Collects objects and components that are to be destroyed, and destroys them at the end of the frame.</summary>
static class Graveyard
{
    static readonly List<EngineObject> Dying = [];
    static readonly List<(SceneObject Thing, double At)> Later = [];

    public static void Add(EngineObject thing)
    {
        if (thing.IsDying)
            return;
        thing.IsDying = true;
        Dying.Add(thing);
        if (thing is Component component)
            Hooks.Refresh(component);
        else if (thing is SceneObject { Parent: { } parent })
            parent.Transform.ChildrenChanged();
    }

    public static void AddLater(SceneObject thing, double seconds) => Later.Add((thing, Clock.Now + seconds));

    public static void Flush()
    {
        // Runs backwards so that RemoveAt shifts no entry still to be visited. An entry added at
        // time 10 with a delay of 2 stays at 11.9 and goes at 12.
        for (var i = Later.Count - 1; i >= 0; i--)
        {
            if (Later[i].At > Clock.Now && !Later[i].Thing.IsDestroyed)
                continue;
            Add(Later[i].Thing);
            Later.RemoveAt(i);
        }
        // Count is read again each round, so things that destruction hooks add are buried in this
        // same flush.
        for (var i = 0; i < Dying.Count; i++)
        {
            if (Dying[i] is SceneObject thing)
                Bury(thing);
            else if (Dying[i] is Component component)
                Bury(component);
            else
                Dying[i].IsDestroyed = true;
        }
        Dying.Clear();
    }

    public static void Bury(SceneObject thing)
    {
        if (thing.IsDestroyed)
            return;
        thing.Active = false;
        End(thing);
        thing.Detach();
    }

    static void Bury(Component component)
    {
        if (component.IsDestroyed)
            return;
        End(component);
        component.Object.Drop(component);
    }

    static void End(SceneObject thing)
    {
        foreach (var child in SceneObject.Snapshot((List<SceneObject>)thing.Children))
            End(child);
        foreach (var component in SceneObject.Snapshot((List<Component>)thing.Components))
            End(component);
        thing.IsDying = true;
        thing.IsDestroyed = true;
    }

    static void End(Component component)
    {
        component.IsDying = true;
        // With IsDying set, this runs the disable hook of a live component before its destruction
        // hook.
        Hooks.Refresh(component);
        TaskRunner.StopAll(component);
        if (component.WasCreated)
            Hooks.Run(component, static c => c.End(), "destruction");
        Hooks.Run(component, static c => c.StopFollowing(), "destruction");
        // Set last, so that Exists is still true inside the hooks.
        component.IsDestroyed = true;
    }
}
