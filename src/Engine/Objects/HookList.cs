/*
 * Keeps a sorted list usable while the hooks it calls change it. Components added during Run wait
 * in _new and are inserted after the loop. Members that are no longer live are blanked in place
 * and swept out at the end, so the loop's indexes stay valid. _known prevents a second entry for a
 * member or a waiting component.
 */
namespace Engine;

/// <summary>
/// Components that use the same hook, such as the update hook, sorted by the order in which their hooks run. The list may change while the
/// hooks run.
/// </summary>
sealed class HookList(Action<Component> hook, Func<Component, int> order)
{
    readonly List<Component?> _members = [];
    readonly List<Component> _new = [];
    readonly HashSet<Component> _known = [];
    bool _isRunning;

    public void Add(Component component)
    {
        // A component that went inactive and came back between two runs is still known and keeps
        // its place.
        if (!_known.Add(component))
            return;
        if (_isRunning)
            _new.Add(component);
        else
            Insert(component);
    }

    public void Remove(Component component)
    {
        if (_known.Remove(component))
            _members.Remove(component);
    }

    public void Run(string which)
    {
        _isRunning = true;
        var gone = false;
        for (var i = 0; i < _members.Count; i++)
        {
            var component = _members[i]!;
            if (!component.IsLive)
            {
                _members[i] = null;
                _known.Remove(component);
                gone = true;
                continue;
            }
            try { hook(component); }
            catch (Exception e) { Hooks.Report(component, which, e); }
        }
        _isRunning = false;
        if (gone)
            _members.RemoveAll(c => c is null);
        // Must follow the sweep, because Insert reads the order of existing members and cannot
        // handle a null.
        foreach (var component in _new)
            Insert(component);
        _new.Clear();
    }

    public Component[] Snapshot() => [.. _members.OfType<Component>().Where(c => c.IsLive)];

    public void Clear()
    {
        _members.Clear();
        _new.Clear();
        _known.Clear();
    }

    void Insert(Component component)
    {
        // Equal numbers keep the order of arrival: 0 added to -1, 0, 5 goes in at index 2.
        var number = order(component);
        var at = _members.Count;
        while (at > 0 && order(_members[at - 1]!) > number)
            at--;
        _members.Insert(at, component);
    }
}
