namespace Engine;

/// <summary>Group of switches, of which at most one is on.</summary>
public class ToggleGroup : Component
{
    readonly List<Toggle> _members = [];

    /// <summary>Whether all switches of the group may be off. If not, players can only choose another switch.</summary>
    [field: Bound]
    public bool AllowSwitchOff { get; set; }

    /// <summary>The switch that is on; null if there is none.</summary>
    public Toggle? Current => _members.Find(static t => t.IsOn && t.Exists());

    /// <summary>Turns all switches off, even if players are not allowed to do so.</summary>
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
