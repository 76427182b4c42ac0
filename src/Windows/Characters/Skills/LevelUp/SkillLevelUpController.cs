using static SkillTreeRegistData;
using static StringTable;
using static StringTable.TableData;
using static TutorialTaskAbstract;

/// <summary>Shows the conditions of a skill's next level. If several levels can follow, the player chooses one.</summary>
public sealed class SkillLevelUpController : FrameWindowController
{
    string _frameTitle = "";
    Action<LevelUpResultInfo>? resultAction;
    LevelUpResultInfo[] levelUpResultInfos = [];

    public override string frameTitle => _frameTitle;

    /// <summary>
    /// Creates the window, which the caller pushes onto a stack. Calls back with the chosen level, or with null if the player goes back.
    /// </summary>
    public static SkillLevelUpController Create(Action<LevelUpResultInfo>? resultAction, LevelUpResultInfo[] levelUpResultInfos)
    {
        var window = Create<SkillLevelUpController>(null);
        window.resultAction = resultAction;
        window.levelUpResultInfos = levelUpResultInfos;
        window._frameTitle = GetStringTable(levelUpResultInfos.Length < 2 ? SkillLevelUpUI1 : SkillBranchUI1);
        window.AddCategory(0, "", SkillLevelUpContentView.resourcePath, UiWindowNameEnum.SkillMenuWindow);
        window.SelectCategoryByIndex(0);
        return window;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        page!.Object.GetOrAddComponent<SkillLevelUpContentViewController>();
        return page;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (SkillLevelUpContentViewController)info.contentViewController!;
        page.SetData(levelUpResultInfos);
        Running<SkillLearnTutorialTask>()?.SetFocus(frameWindow, page.okButton, null);
        page.onSubmit = result =>
        {
            resultAction?.Invoke(result);
            OnClickBackButton();
        };
    }
}
