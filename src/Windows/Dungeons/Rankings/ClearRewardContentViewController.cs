namespace GELM.Dungeon;

/// <summary>Tells what each rank of a battle brings, and what it takes.</summary>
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
