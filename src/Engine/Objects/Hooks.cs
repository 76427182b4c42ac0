/*
 * Drives components through their life. Wake runs the creation hook once, and Refresh compares the
 * state a component should have with IsLive and runs the enable or disable hook when they differ.
 * A component that goes live before it was started waits in Starts; RunStarts enters it in the
 * lists for the hooks it overrides and calls its start hook. The other Run methods for the game
 * loop then go through those lists. An exception in a hook is caught and logged, so the next
 * component still gets its turn.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Calls the hooks of all components, such as start and update. For each hook there is a list that contains only the components that use
/// it.
/// </summary>
static class Hooks
{
    sealed record Kind(bool Fixed, bool Update, bool Late, bool Pause, int UpdateOrder, int LateOrder);

    static readonly ConcurrentDictionary<Type, Kind> Kinds = new();
    static readonly List<Component> Starts = [];
    static readonly HookList FixedSteps = new(c => c.FixedStep(), _ => 0);
    static readonly HookList Updates = new(c => c.Update(), c => KindOf(c).UpdateOrder);
    static readonly HookList LateUpdates = new(c => c.LateUpdate(), c => KindOf(c).LateOrder);
    /// <summary>
    /// The hook is empty because RunPause calls the pause hooks itself, to pass on the paused flag.
    /// </summary>
    static readonly HookList Pauses = new(_ => { }, _ => 0);

    public static void WakeAll(SceneObject thing)
    {
        foreach (var component in SceneObject.Snapshot((List<Component>)thing.Components))
            Wake(component);
    }

    public static void SleepAll(SceneObject thing)
    {
        foreach (var component in SceneObject.Snapshot((List<Component>)thing.Components))
        {
            Refresh(component);
            // Refresh leaves coroutines alone, since they continue when just the component is
            // disabled; here they have to be stopped separately.
            TaskRunner.StopAll(component);
        }
    }

    public static void Wake(Component component)
    {
        // Enabled is not asked for: a disabled component on an active object is created, but not
        // yet enabled or started.
        if (!component.WasCreated && component.Object.ActiveInHierarchy && !component.IsDying)
        {
            component.WasCreated = true;
            Run(component, static c => c.Create(), "creation");
        }
        Refresh(component);
    }

    /// <summary>Updates the hook lists after a component became active or inactive.</summary>
    public static void Refresh(Component component)
    {
        var live = component.WasCreated && component.IsActive;
        if (live == component.IsLive)
            return;
        // Set before the hooks run, so that a nested Refresh from within them compares with the
        // new state.
        component.IsLive = live;
        component.Transform.ComponentChanged(component);
        if (live)
        {
            if (!component.WasStarted)
                Starts.Add(component);
            else
                Enlist(component);
            Run(component, static c => c.Enable(), "enable");
        }
        else
        {
            // Removes the component from the list for the pause hook at once. The other lists remove inactive components when their hooks
            // run next, but the pause hook may never run again.
            Pauses.Remove(component);
            Run(component, static c => c.Disable(), "disable");
        }
    }

    public static void RunStarts()
    {
        // Count is read again each round, so a component that goes live in a start hook is started
        // in this same call.
        for (var i = 0; i < Starts.Count; i++)
        {
            var component = Starts[i];
            // A component that went off and on again is listed twice. One that is inactive now can
            // be skipped, because Refresh lists it again when it returns.
            if (!component.IsLive || component.WasStarted)
                continue;
            component.WasStarted = true;
            // Comes before the start hook, so the component gets its updates even if that hook
            // fails.
            Enlist(component);
            Run(component, static c => c.Start(), "start");
        }
        Starts.Clear();
    }

    public static void RunFixedSteps() => FixedSteps.Run("fixed step");
    public static void RunUpdates() => Updates.Run("update");
    public static void RunLateUpdates() => LateUpdates.Run("late update");

    public static void RunPause(bool paused)
    {
        foreach (var component in Pauses.Snapshot())
            Run(component, c => c.Pause(paused), "pause");
    }

    public static void Run(Component component, Action<Component> hook, string which)
    {
        try { hook(component); }
        catch (Exception e) { Report(component, which, e); }
    }

    public static void Report(Component component, string which, Exception error) =>
        Log.Error("engine", $"The {which} hook of {component.GetType().Name} on '{component.Object.Name}' failed", error);

    public static void Reset()
    {
        // Kinds is kept, since its entries depend on the types alone.
        Starts.Clear();
        FixedSteps.Clear();
        Updates.Clear();
        LateUpdates.Clear();
        Pauses.Clear();
    }

    static void Enlist(Component component)
    {
        var kind = KindOf(component);
        if (kind.Fixed)
            FixedSteps.Add(component);
        if (kind.Update)
            Updates.Add(component);
        if (kind.Late)
            LateUpdates.Add(component);
        if (kind.Pause)
            Pauses.Add(component);
    }

    static Kind KindOf(Component component) => Kinds.GetOrAdd(component.GetType(), static type =>
    {
        // An overridden hook is declared by a type other than Component. The names must match
        // methods of Component, or GetMethod returns null.
        bool Has(string hook) =>
            type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType != typeof(Component);
        var order = type.GetCustomAttribute<HookOrderAttribute>(true);
        return new(Has("OnFixedStep"), Has("OnUpdate"),
            Has("OnLateUpdate"), Has("OnPause"), order?.Update ?? 0, order?.Late ?? 0);
    });
}
