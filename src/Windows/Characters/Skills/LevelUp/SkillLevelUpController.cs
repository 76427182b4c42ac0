using static SkillTreeRegistData;
using static StringTable;
using static StringTable.TableData;
using static TutorialTaskAbstract;

/// <summary>Shows what the next level of a skill asks for; where the skill branches, the player chooses a branch.</summary>
public sealed class SkillLevelUpController : FrameWindowController
{
    string _frameTitle = "";
    Action<LevelUpResultInfo>? resultAction;
    LevelUpResultInfo[] levelUpResultInfos = [];

    public override string frameTitle => _frameTitle;

    /// <summary>Calls back with what the player takes, which is nothing after going back. The caller pushes it on a stack.</summary>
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
