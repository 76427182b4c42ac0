namespace Morvik.AutoGuide;

// Companions near whom the character stays during auto-play.
public static partial class AutoGuideUtils
{
    /// <summary>
    /// Returns the character that auto-play follows: a party member, or the target that the player guards in a defence battle. Returns the
    /// player's own character if there is neither.
    /// </summary>
    public static FieldPlayerController FindAllyTarget() =>
        GlobalParameter.Get(ParameterType.EnableAllyCoop, true) && GlobalParameter.Get(ParameterType.EnableAllyCoopType, AllyCoopType.Party) == AllyCoopType.Party
            ? FindPartyTarget() : FindDefenseTarget();

    /// <summary>
    /// Returns the party member that auto-play follows: the leader if the leader also uses auto-play, otherwise the first other member who
    /// does. Returns the player's own character if there is none.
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

    /// <summary>
    /// Chooses an ally to support with a skill, usually the nearest one. Returns the character itself if no ally is near.
    /// </summary>
    /// <param name="owner">Character that uses the skill.</param>
    /// <param name="isExtendFriendField">Whether players of the same team who are not companions can also be supported.</param>
    /// <param name="threshold">Probability of choosing the nearest ally; if it is not chosen, the same probability applies to the next
    /// one.</param>
    public static FieldPlayerController PickupAllyTargetDistancePriority(FieldPlayerController owner, bool isExtendFriendField, float threshold = 0.5f)
    {
        if (!GlobalParameter.Get(ParameterType.EnableAllyCoop, true))
            return owner;
        var friends = FriendsNear(owner).ToLookup(IsCompanion);
        return Pick(friends[true]) ?? (isExtendFriendField ? Pick(friends[false]) : null) ?? owner;

        FieldPlayerController? Pick(IEnumerable<FieldPlayerController> nearestFirst) =>
            nearestFirst.FirstOrDefault(_ => GameRandom.Value <= threshold) ?? nearestFirst.FirstOrDefault();
    }

    /// <summary>
    /// Returns the character to heal: the player's own if it is wounded, otherwise the nearest wounded companion; null if all are healthy.
    /// </summary>
    public static FieldPlayerController? FindWounded(FieldPlayerController owner) =>
        GlobalParameter.Get(ParameterType.PlayerHPRate, 100) < Wounded ? owner
        : GlobalParameter.Get(ParameterType.EnableAllyCoop, true) ? FriendsNear(owner).FirstOrDefault(other => other.stHpRate < Wounded && IsCompanion(other))
        : null;

    /// <summary>Whether an ally is near enough to be supported without leaving the current fight.</summary>
    public static bool IsNear(FieldPlayerController owner, FieldPlayerController friend) =>
        GlobalParameter.Get(ParameterType.AllySearchRange, 10) is var reach
        && Vector3.DistanceSquared(owner.Transform.Position, friend.Transform.Position) <= reach * reach;

    // Allies near the character, nearest first.
    static IEnumerable<FieldPlayerController> FriendsNear(FieldPlayerController owner) => SceneManager.opcManager.opcList
        .Where(other => other.Exists() && !other.isDead && other.teamType == owner.teamType && IsNear(owner, other)
            && !PlayerController.inst.autoGuideController.IsLeftAlone(other))
        .OrderBy(other => Vector3.DistanceSquared(owner.Transform.Position, other.Transform.Position));

    // In defence battles, all players in the room are companions.
    static bool IsCompanion(FieldPlayerController other) =>
        GlobalParameter.Get(ParameterType.EnableAllyCoopType, AllyCoopType.Party) == AllyCoopType.RoomMember
        || PartyManager.inst is { } party && party.IsPartyAffiliation() && party.IsPartyMember(other.playerNo);
}
