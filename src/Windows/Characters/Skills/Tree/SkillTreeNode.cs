using static StringTable;
using static StringTable.TableData;

/// <summary>Node for a skill in a tree. Lines arrive on its left and leave on its right.</summary>
public sealed class SkillTreeNode : Component
{
    [Bound] ItemIcon itemIcon = null!;
    [Bound] SceneObject learnedImageObj = null!;
    [Bound] Toggle toggle = null!;
    [Bound] Text statusText = null!;

    [field: Bound] public LayoutRect inputPort { get; } = null!;
    [field: Bound] public LayoutRect outputPort { get; } = null!;

    /// <summary>Chooses the node as soon as keys or pad select it. This is only enabled while the description is open.</summary>
    public PressedByFocus focus => toggle.GetOrAddComponent<PressedByFocus>();

    /// <param name="isLearn">Whether the skill is still to be learned.</param>
    public void SetData(Action? onClick, SkillItemElement element, bool isLearn)
    {
        itemIcon.SetSkillIcon(element);
        itemIcon.GroupState.Alpha = isLearn ? 0.5f : 1;
        learnedImageObj.Active = !isLearn;
        statusText.Value = isLearn ? element.japanese_name : Compose(() => $"{element.japanese_name}\n{GetStringTable(SkillDetailUI26)} {element.skill_level}");
        toggle.OnValueChanged.Clear();
        toggle.OnValueChanged.Add(isOn =>
        {
            if (isOn)
                onClick?.Invoke();
        });
    }

    public void SetToggleGroup(ToggleGroup toggleGroup) => toggle.Group = toggleGroup;

    /// <summary>Chooses the node. The event is raised even if it was chosen already.</summary>
    public void Select()
    {
        if (toggle.IsOn)
            toggle.OnValueChanged.Raise(true);
        else
            toggle.IsOn = true;
    }
}
