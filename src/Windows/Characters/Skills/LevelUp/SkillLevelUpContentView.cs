/*
 * Lets the player pick one of several next levels and see its conditions. SetData fills the list,
 * or skips it for a single result. A click on a row goes through OnClickBar to SetDetail, which
 * passes the result to the detail controller. The button there calls onSubmit with the result
 * shown last.
 */
using static SkillTreeRegistData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Page with the possible next levels of a skill, and the conditions of the chosen one.</summary>
public sealed class SkillLevelUpContentView : FrameContentViewAbstract
{
    public static readonly string resourcePath = "GELM/SkillMenu/SkillLevelUpContentView";

    [field: Bound] public Text cautionLabel { get; } = null!;
    [field: Bound] public ScrollView skillScroll { get; } = null!;
    [field: Bound] public SceneObject listRoot { get; } = null!;
    [field: Bound] public SceneObject detail { get; } = null!;
}

public sealed class SkillLevelUpContentViewController : FrameContentViewControllerAbstract
{
    readonly List<SkillMenuBar> barInstanceList = [];
    SkillLevelUpContentView view = null!;
    SkillLevelUpDetailViewController detailController = null!;

    public SkillMenuBar? selectBar { get; private set; }
    public Action<LevelUpResultInfo>? onSubmit { get; set; }
    public Button okButton => detailController.view.okButton!;

    protected override void OnCreate()
    {
        base.OnCreate();
        view = Get<SkillLevelUpContentView>()!;
        detailController = view.detail.GetOrAddComponent<SkillLevelUpDetailViewController>();
        view.cautionLabel.Value = GetStringTable(SkillBranchUI2);
    }

    /// <summary>
    /// With fewer than two results the loop does not run, and the rows are hidden together with
    /// listRoot. Otherwise rows are reused: with 3 rows and 2 results, the third is switched off.
    /// </summary>
    public void SetData(LevelUpResultInfo[] results)
    {
        view.listRoot.Active = results.Length > 1;
        for (var i = 0; i < Math.Max(results.Length, barInstanceList.Count) && results.Length > 1; i++)
        {
            if (i == barInstanceList.Count)
                barInstanceList.Add(SkillMenuBar.Create(view.skillScroll.Content!.Object));
            var bar = barInstanceList[i];
            bar.Object.Active = i < results.Length;
            if (!bar.Object.Active)
                continue;
            var result = results[i];
            // A reused row would otherwise still report the result of an earlier call.
            bar.onClick.Clear();
            bar.onClick.Add(clicked => OnClickBar(clicked, result));
            bar.SetElement_List(result.nextSkillItemElement, isLearn: true, isSimulate: false);
            bar.button.GetOrAddComponent<PressedByFocus>().next = okButton;
        }
        // The first row starts as chosen, so that the button has a result to submit.
        if (results.Length > 1)
            OnClickBar(barInstanceList[0], results[0]);
        else if (results.Length == 1)
            SetDetail(results[0]);
    }

    public void OnClickBar(SkillMenuBar bar, LevelUpResultInfo result)
    {
        SelectBar.Deselect(selectBar);
        selectBar = bar;
        SelectBar.Select(bar, true);
        SetDetail(result);
    }

    /// <summary>
    /// onSubmit is read at the click, not here, so it may be set after SetData, as
    /// SkillLevelUpController does.
    /// </summary>
    public void SetDetail(LevelUpResultInfo result) => detailController.SetData(() => onSubmit?.Invoke(result), result.nextSkillLevelUpData!);
}
