namespace GELM;

/// <summary>The page with requests of one kind from other players, each with its sender and message.</summary>
public sealed class ApplyCheckContentView : ContentViewBaseWithScrollArea
{
    [Bound] public Text TitleLabel = null!;
}

public sealed class ApplyCheckBar : CharacterDetailBarBase
{
    [Bound] public SceneObject newText = null!;

    public static new ApplyCheckBar Create(SceneObject parent) => UIUtil.CreateUI<ApplyCheckBar>("GELM/ApplyCheck/ApplyCheckBar", parent);
}
