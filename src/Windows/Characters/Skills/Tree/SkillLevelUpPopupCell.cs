/// <summary>Cell for a skill level in the list of a planned change.</summary>
public sealed class SkillLevelUpPopupCell : Component
{
    [field: Bound] public LayoutRect skillMenuBarRoot { get; } = null!;
    [field: Bound] public Toggle toggle { get; } = null!;
}

/// <summary>
/// Fills one row of the dialog. The skill bar is built once in OnCreate, and SetData only changes
/// what it shows. The toggle is exposed because SkillLevelUpPopupController sets its state, group
/// and handler for each loaded row.
/// </summary>
public sealed class SkillLevelUpPopupCellController : Component
{
    SkillMenuBar skillMenuBar = null!;

    public Toggle toggle { get; private set; } = null!;

    protected override void OnCreate()
    {
        var view = Get<SkillLevelUpPopupCell>()!;
        toggle = view.toggle;
        skillMenuBar = SkillMenuBar.CreateDetail(view.skillMenuBarRoot.Object);
    }

    public void SetData(SkillItemElement skillItemElement, bool isLearnable) => skillMenuBar.SetElement_List(skillItemElement, isLearnable, isSimulate: false);
}
