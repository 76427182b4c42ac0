/// <summary>
/// Templates of effects by ID. Some stay in memory permanently; if there are too many others, the least recently used ones are removed. An
/// entry without a template is still being loaded.
/// </summary>
public sealed class EffectTemplateCache
{
    public sealed record Entry(string Key, SceneObject? Template);

    readonly Dictionary<string, LinkedListNode<Entry>> _entries = [];
    readonly LinkedList<Entry> _resident = [], _transient = [];

    public int Count => _entries.Count;

    public Entry? Find(string key)
    {
        if (!_entries.TryGetValue(key, out var node))
            return null;
        if (node.List == _transient && node != _transient.First)
        {
            _transient.Remove(node);
            _transient.AddFirst(node);
        }
        return node.Value;
    }

    /// <summary>Adds an entry, or sets the template of an existing one.</summary>
    public void Add(string key, SceneObject? template, bool isResident)
    {
        if (_entries.TryGetValue(key, out var node))
            node.Value = node.Value with { Template = template };
        else
            _entries[key] = (isResident ? _resident : _transient).AddFirst(new Entry(key, template));
    }

    public void Remove(string key)
    {
        if (_entries.Remove(key, out var node))
            node.List!.Remove(node);
    }

    /// <summary>
    /// Removes the least recently used templates until at most this many are left. Permanent templates are neither removed nor counted.
    /// </summary>
    public void Trim(int most)
    {
        while (_transient.Count > most)
            Remove(_transient.Last!.Value.Key);
    }

    public void ClearResident() => Clear(_resident);
    public void ClearTransient() => Clear(_transient);

    void Clear(LinkedList<Entry> list)
    {
        foreach (var entry in list)
            _entries.Remove(entry.Key);
        list.Clear();
    }
}
