/// <summary>
/// Lets a window identify the options of a drop-down list by keys. The drop-down list itself knows only the indices of its options.
/// </summary>
public class DropdownWrapper : Component
{
    [Bound] DropDown? _dropdown;
    readonly List<IComparable> keyList = [];

    public DropDown dropdown
    {
        get => _dropdown.Exists() ? _dropdown : _dropdown = Get<DropDown>()
            ?? throw new InvalidOperationException($"'{Object.Name}' has no drop-down for its keys.");
        set => _dropdown = value;
    }

    /// <summary>Called with the key of the chosen option.</summary>
    public Action<IComparable>? onValueChanged { get; set; }

    /// <summary>Adds options and selects the default one without calling the listener.</summary>
    public void AddOptions<TKey>(IReadOnlyCollection<KeyValuePair<TKey, string>>? options, IComparable? defaultKey = null) where TKey : IComparable
    {
        dropdown.ClearOptions();
        dropdown.OnValueChanged.Clear();
        keyList.Clear();
        if (options is null || options.Count == 0)
            return;
        keyList.AddRange(options.Select(option => (IComparable)option.Key));
        dropdown.AddOptions(options.Select(option => option.Value));
        if (defaultKey is not null)
            dropdown.Value = keyList.IndexOf(defaultKey);
        dropdown.OnValueChanged.Add(OnValueChanged);
    }

    public IComparable? GetKey() => dropdown.Value >= 0 && dropdown.Value < keyList.Count ? keyList[dropdown.Value] : null;

    /// <summary>Calls the listener again with the currently selected option.</summary>
    public void Call() => dropdown.OnValueChanged.Raise(dropdown.Value);

    public void Call(IComparable key)
    {
        var index = keyList.IndexOf(key);
        if (index < 0)
            return;
        if (index == dropdown.Value)
            Call();
        else
            dropdown.Value = index;
    }

    void OnValueChanged(int index)
    {
        if (index >= 0 && index < keyList.Count)
            onValueChanged?.Invoke(keyList[index]);
    }
}
