namespace GELM;

/// <summary>The page that lists questions of one kind: who asks, and what he says.</summary>
public sealed class ApplyCheckContentView : ContentViewBaseWithScrollArea
{
    [Bound] public Text TitleLabel = null!;
}

public sealed class ApplyCheckBar : CharacterDetailBarBase
{
    [Bound] public SceneObject newText = null!;

    public static new ApplyCheckBar Create(SceneObject parent) => UIUtil.CreateUI<ApplyCheckBar>("GELM/ApplyCheck/ApplyCheckBar", parent);
}
