namespace GELM.Dungeon;

/// <summary>Lists the score needed for each rank of a battle, and the rank's reward.</summary>
public sealed class ClearRewardContentViewController : FrameContentViewControllerAbstract
{
    public RewardContentView contentView => field ??= Get<RewardContentView>()!;

    public static ClearRewardContentViewController Create() => RewardContentView.Create().GetOrAddComponent<ClearRewardContentViewController>();

    public static List<DungeonClearRewardElement> Find(DungeonElement dungeonElement) => dungeonElement.roomMode is PvpRoomMode.TechnicalBattle or PvpRoomMode.Defense
        ? GlobalResources.instance.GetDungeonClearRewardData(dungeonElement.roomMode).Find(dungeonElement.id) : [];

    public void UpdateContent(DungeonElement dungeonElement)
    {
        contentView.dungeonNameText.Value = META.FlatName(dungeonElement);
        foreach (var reward in Find(dungeonElement))
            contentView.AddCell().UpdateContent(dungeonElement, reward);
    }
}
