/// <summary>The page with all days of the calendar of daily gifts, five in a row.</summary>
public sealed class TotalLoginBonusContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/LoginBonus/TotalLoginBonusContentView";

    /// <summary>Root of the page. It ignores touches while the stamp is being animated.</summary>
    [field: Bound] public SceneObject baseObj { get; } = null!;
    [field: Bound] public Image backgroundImage { get; } = null!;
    [field: Bound] public Text messageText { get; } = null!;
    [field: Bound] public ScrollView scrollView { get; } = null!;
    [field: Bound] public SmartScrollController smartScrollController { get; } = null!;
}

public sealed class LoginBonusGridBar : Component
{
    [field: Bound] public SceneObject cellRoot { get; } = null!;
}

public sealed class TotalLoginBonusGridBarController : Component
{
    public List<TotalLoginBonusCellController> cellControllerList { get; } = [];

    public void Init(int cellNum)
    {
        var root = Get<LoginBonusGridBar>()!.cellRoot;
        for (var i = 0; i < cellNum; i++)
            cellControllerList.Add(UIUtil.CreateUI<LoginBonusCell>(LoginBonusCell.Path, root).Object.Add<TotalLoginBonusCellController>());
    }
}
