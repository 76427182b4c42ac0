namespace GELM.Dungeon;

/// <summary>
/// Data about the dungeons that one NPC offers, shared by the windows that show them. It exists as long as its owner object.
/// </summary>
public abstract partial class DungeonData : Component
{
    DungeonElement[]? validDungeonElements;
    readonly DungeonElement[]?[] rankingDungeonElementsSet = new DungeonElement[2][];

    public NPCElement npcElement { get; private set; } = null!;

    public PvpRoomMode roomMode => META.GetPvpRoomMode(npcElement);
    public global::DungeonData dungeonData => GlobalResources.instance.GetDungeonData(roomMode);
    public UiWindowNameEnum windowName => META.GetWindowName(roomMode);

    public static DungeonData Create(NPCElement npcElement, SceneObject? owner = null)
    {
        var mode = META.GetPvpRoomMode(npcElement);
        owner ??= new(nameof(DungeonData));
        DungeonData data = mode switch
        {
            PvpRoomMode.Challenge => owner.Add<ChallengeData>(),
            PvpRoomMode.TechnicalBattle => owner.Add<TechnicalData>(),
            _ => owner.Add<DefenseData>(),
        };
        data.npcElement = npcElement;
        return data;
    }

    /// <summary>Dungeons for which the player can open a room now.</summary>
    public DungeonElement[] ValidDungeonElements(bool isForce) => isForce || validDungeonElements is null
        ? validDungeonElements = [.. META.GetValidJointDungeonList(npcElement, JoinMode.Create)]
        : validDungeonElements;

    /// <summary>Dungeons whose rankings the player can see.</summary>
    public DungeonElement[] RankingDungeonElements(bool isLastWeek, bool isForce)
    {
        ref var kept = ref rankingDungeonElementsSet[isLastWeek ? 1 : 0];
        if (isForce || kept is null)
            kept = [.. META.GetValidRankingDungeonList(npcElement, isLastWeek)];
        return kept;
    }
}
