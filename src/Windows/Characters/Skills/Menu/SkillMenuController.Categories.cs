using static StringTable;
using static StringTable.TableData;

public partial class SkillMenuController
{
    /// <summary>Removes the tabs of sources that have nothing any more, and adds those of new ones. The sets of the bar come last.</summary>
    void UpdateCategory()
    {
        var (current, sources) = (currentCategoryInfo?.id, dataCon.learnSkillDatas.datas);
        foreach (var info in categoryInfoArray)
        {
            if (info.id == ShortcutEditCategoryId || sources.GetValueOrDefault(info.id) is { Count: > 0 })
                continue;
            if (info == currentCategoryInfo)
                latestSkillListData = null;
            RemoveCategory(info.id);
        }
        AddMissing(ShortcutEditCategoryId, GetStringTable(ShortcutChangeUI1), "set-controls", path: null);
        var isNewTree = false;
        foreach (var (id, skills) in sources)
        {
            if (skills.Count == 0)
                continue;
            isNewTree |= IsSkillTree(id) && !ExistsCategory(id);
            AddMissing(id, NameOf(id), IsSkillTree(id) ? "menu-skills" : "act-attack", IsSkillTree(id) ? null : "");
        }
        AddMissing(ShortcutSaveCategoryId, GetStringTable(ShortcutSaveUI1), "item-scroll");
        if (sources.Count == 0)
            return;
        if (current is { } kept && ExistsCategory(kept))
            SelectCategoryById(kept);
        else if (isNewTree)
            SelectCategoryById(GameConstants.FEATURE_ID_NOVICE);
        else
            SelectCategoryByIndex(1);
    }

    /// <summary>Whether the skills of a source are learned in a tree, which has a window of its own.</summary>
    static bool IsSkillTree(int id) => GlobalResources.instance.jobData.FindByJobID(id) is { isSkillTree: true };

    // Only a tab with a path is a page to which the shoulders of a pad lead.
    void AddMissing(int id, string name, string icon, string? path = "")
    {
        if (!ExistsCategory(id))
            AddCategory(id, name, path, IsSkillTree(id) ? UiWindowNameEnum.SkillTreeWindow : UiWindowNameEnum.SkillMenuWindow).categoryView.SetIcon(icon);
    }

    string NameOf(int id) =>
        id == GameConstants.FEATURE_ID_NOVICE ? dataCon.JobRankedWordings(PlayerController.inst.jobElement) : LearnSkillDatas.GetSourceName(id);
}
