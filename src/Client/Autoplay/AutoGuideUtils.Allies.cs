namespace Morvik.AutoGuide;

// Companions with whom the character stays together during auto-play.
public static partial class AutoGuideUtils
{
    /// <summary>
    /// Character whom auto-play follows: a member of the party, or the target that the player guards in a defence. It is the player's own
    /// character if there is no other.
    /// </summary>
    public static FieldPlayerController FindAllyTarget() =>
        GlobalParameter.Get(ParameterType.EnableAllyCoop, true) && GlobalParameter.Get(ParameterType.EnableAllyCoopType, AllyCoopType.Party) == AllyCoopType.Party
            ? FindPartyTarget() : FindDefenseTarget();

    /// <summary>
    /// Member of the party whom auto-play follows: the leader if they use auto-play as well, otherwise the first member who does. It is the
    /// player's own character if there is nobody.
    /// </summary>
    public static FieldPlayerController FindPartyTarget()
    {
        var own = PlayerController.inst;
        if (PartyManager.inst is not { memberInfoS.Length: > 1 } party || !party.IsPartyMember(own.playerNo))
            return own;
        if (party.leaderCharaNo == own.playerNo)
            return own;
        if (SceneManager.opcManager.GetOPCByPlayerNo(party.leaderCharaNo) is { autoEnabled: true, isDead: false } leader)
            return leader;
        return SceneManager.opcManager.opcList
            .Where(other => other is { autoEnabled: true, isDead: false } && party.IsPartyMember(other.playerNo) && other.playerNo < own.playerNo)
            .MinBy(other => other.playerNo) ?? own;
    }

    /// <summary>Chooses a friend to support with a skill, mostly the nearest one. It is the character itself if nobody is near.</summary>
    /// <param name="owner">Character that uses the skill.</param>
    /// <param name="isExtendFriendField">Whether strangers on the same side can be supported as well.</param>
    /// <param name="threshold">Probability of choosing the nearest friend, and then of each next one.</param>
    public static FieldPlayerController PickupAllyTargetDistancePriority(FieldPlayerController owner, bool isExtendFriendField, float threshold = 0.5f)
    {
        if (!GlobalParameter.Get(ParameterType.EnableAllyCoop, true))
            return owner;
        var friends = FriendsNear(owner).ToLookup(IsCompanion);
        return Pick(friends[true]) ?? (isExtendFriendField ? Pick(friends[false]) : null) ?? owner;

        FieldPlayerController? Pick(IEnumerable<FieldPlayerController> nearestFirst) =>
            nearestFirst.FirstOrDefault(_ => GameRandom.Value <= threshold) ?? nearestFirst.FirstOrDefault();
    }

    /// <summary>Character to heal: the player's own first, then the nearest companion; null if all are healthy.</summary>
    public static FieldPlayerController? FindWounded(FieldPlayerController owner) =>
        GlobalParameter.Get(ParameterType.PlayerHPRate, 100) < Wounded ? owner
        : GlobalParameter.Get(ParameterType.EnableAllyCoop, true) ? FriendsNear(owner).FirstOrDefault(other => other.stHpRate < Wounded && IsCompanion(other))
        : null;

    /// <summary>Whether a friend is near enough to be helped without leaving the current fight.</summary>
    public static bool IsNear(FieldPlayerController owner, FieldPlayerController friend) =>
        GlobalParameter.Get(ParameterType.AllySearchRange, 10) is var reach
        && Vector3.DistanceSquared(owner.Transform.Position, friend.Transform.Position) <= reach * reach;

    // Sorted by distance, the nearest friend first.
    static IEnumerable<FieldPlayerController> FriendsNear(FieldPlayerController owner) => SceneManager.opcManager.opcList
        .Where(other => other.Exists() && !other.isDead && other.teamType == owner.teamType && IsNear(owner, other)
            && !PlayerController.inst.autoGuideController.IsLeftAlone(other))
        .OrderBy(other => Vector3.DistanceSquared(owner.Transform.Position, other.Transform.Position));

    // In battles to hold the lamp, all players in the room are companions.
    static bool IsCompanion(FieldPlayerController other) =>
        GlobalParameter.Get(ParameterType.EnableAllyCoopType, AllyCoopType.Party) == AllyCoopType.RoomMember
        || PartyManager.inst is { } party && party.IsPartyAffiliation() && party.IsPartyMember(other.playerNo);
}
