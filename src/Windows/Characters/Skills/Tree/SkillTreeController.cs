using System.Collections;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// Window with the skill tree of a job. Skills of the character's own job can be learned here; others can only be looked at.
/// </summary>
public sealed class SkillTreeController : FrameWindowController
{
    SkillTreeData data = null!;

    public override string frameTitle => GetStringTable(SkillMenuUI8);

    SkillTreeContentViewController? Page => currentCategoryInfo?.contentViewController as SkillTreeContentViewController;

    /// <summary>
    /// Creates the window, which the caller pushes onto a stack. For a preview, <paramref name="learnSkillDatas"/> is empty.
    /// </summary>
    public static SkillTreeController Create(int jobNo, LearnSkillDatas learnSkillDatas, bool isPreview)
    {
        var window = Create<SkillTreeController>(null);
        window.data = new(jobNo, learnSkillDatas, isPreview);
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        var isComplete = false;
        yield return CommonUtilBase.WhileConnecting(data.UpdateTask(complete => isComplete = complete));
        if (!isComplete)
        {
            yield return OkDialog.Tell(Common_Error_Title, Common_Error_Default);
            base.OnClickBackButton();
            yield break;
        }
        AddCategory(0, "", SkillTreeContentView.resourcePath);
        SelectCategoryByIndex(0);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        page?.Object.GetOrAddComponent<SkillTreeContentViewController>();
        return page;
    }

    public override void OnStartContent(CategoryInfo info) => Page!.SetData(data);

    public override void OnClickBackButton()
    {
        if (canGoBack)
            StartTask(ConfirmLeaving(base.OnClickBackButton));
    }

    public override IEnumerator ConfirmLeaving(Action onAgreement) => Page is { hasPlan: true } page ? page.ConfirmPlan(onAgreement) : base.ConfirmLeaving(onAgreement);
}
