namespace Morvik.AutoGuide;

// With whom to stay.
public static partial class AutoGuideUtils
{
    /// <summary>The character to follow; the own one if there is no other.</summary>
    public static FieldPlayerController FindAllyTarget() =>
        GlobalParameter.Get(ParameterType.EnableAllyCoop, true) && GlobalParameter.Get(ParameterType.EnableAllyCoopType, AllyCoopType.Party) == AllyCoopType.Party
            ? FindPartyTarget() : FindDefenseTarget();

    /// <summary>Who leads the party, if he lets himself be played, or else the first of its members who does.</summary>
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

    /// <summary>Whom to help with a skill: mostly who is nearest. The own character where nobody is near.</summary>
    /// <param name="owner">Who helps.</param>
    /// <param name="isExtendFriendField">Whether strangers of the own side can be helped, too.</param>
    /// <param name="threshold">How probably the nearest one is taken, and then each after it.</param>
    public static FieldPlayerController PickupAllyTargetDistancePriority(FieldPlayerController owner, bool isExtendFriendField, float threshold = 0.5f)
    {
        if (!GlobalParameter.Get(ParameterType.EnableAllyCoop, true))
            return owner;
        var friends = FriendsNear(owner).ToLookup(IsCompanion);
        return Pick(friends[true]) ?? (isExtendFriendField ? Pick(friends[false]) : null) ?? owner;

        FieldPlayerController? Pick(IEnumerable<FieldPlayerController> nearestFirst) =>
            nearestFirst.FirstOrDefault(_ => GameRandom.Value <= threshold) ?? nearestFirst.FirstOrDefault();
    }

    /// <summary>Whom to heal: the own character first, then the nearest companion. None where all are well.</summary>
    public static FieldPlayerController? FindWounded(FieldPlayerController owner) =>
        GlobalParameter.Get(ParameterType.PlayerHPRate, 100) < Wounded ? owner
        : GlobalParameter.Get(ParameterType.EnableAllyCoop, true) ? FriendsNear(owner).FirstOrDefault(other => other.stHpRate < Wounded && IsCompanion(other))
        : null;

    /// <summary>Whether a friend can be helped without running away from the own fight.</summary>
    public static bool IsNear(FieldPlayerController owner, FieldPlayerController friend) =>
        GlobalParameter.Get(ParameterType.AllySearchRange, 10) is var reach
        && Vector3.DistanceSquared(owner.Transform.Position, friend.Transform.Position) <= reach * reach;

    // The nearest first.
    static IEnumerable<FieldPlayerController> FriendsNear(FieldPlayerController owner) => SceneManager.opcManager.opcList
        .Where(other => other.Exists() && !other.isDead && other.teamType == owner.teamType && IsNear(owner, other)
            && !PlayerController.inst.autoGuideController.IsLeftAlone(other))
        .OrderBy(other => Vector3.DistanceSquared(owner.Transform.Position, other.Transform.Position));

    // Everybody in a room that is defended together belongs to each other.
    static bool IsCompanion(FieldPlayerController other) =>
        GlobalParameter.Get(ParameterType.EnableAllyCoopType, AllyCoopType.Party) == AllyCoopType.RoomMember
        || PartyManager.inst is { } party && party.IsPartyAffiliation() && party.IsPartyMember(other.playerNo);
}
