namespace Engine;

/// <summary>Keeps no more than one of its toggles on.</summary>
public class ToggleGroup : Component
{
    readonly List<Toggle> _members = [];

    /// <summary>Whether all may be off. Otherwise the one that is on can only be replaced.</summary>
    [field: Bound]
    public bool AllowSwitchOff { get; set; }

    /// <summary>The toggle that is on, if there is one.</summary>
    public Toggle? Current => _members.Find(static t => t.IsOn && t.Exists());

    /// <summary>Switches all off, whether or not players may do so.</summary>
    public void SwitchAllOff(bool raises = true)
    {
        foreach (var toggle in _members.ToArray())
            toggle.SwitchOff(raises);
    }

    internal void Join(Toggle toggle)
    {
        if (!_members.Contains(toggle))
            _members.Add(toggle);
    }

    internal void Leave(Toggle toggle) => _members.Remove(toggle);

    internal bool IsAnyOnBut(Toggle toggle) => _members.Exists(t => t != toggle && t.IsOn);

    internal void SwitchOthersOff(Toggle toggle, bool raises)
    {
        foreach (var other in _members.ToArray())
        {
            if (other != toggle)
                other.SwitchOff(raises);
        }
    }
}
