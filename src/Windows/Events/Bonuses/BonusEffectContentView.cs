namespace GELM;

/// <summary>The page of bonuses: a list on the left, the effects of the chosen bonus on the right.</summary>
public sealed class BonusEffectContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/BonusEffect/BonusEffectContentView";

    [field: Bound] public SceneObject baseObj { get; } = null!;
    [field: Bound] public ScrollView leftScrollView { get; } = null!;
    [field: Bound] public ToggleGroup toggleGroup { get; } = null!;
    [field: Bound] public Text rightTitleText { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
}
