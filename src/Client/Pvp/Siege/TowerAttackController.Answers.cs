using OverheadPanel;
using static StringTable;

// Rules of a siege, for other parts of the game.
public partial class TowerAttackController
{
    /// <summary>Team that represents the owners of the fort.</summary>
    const GameConstants.TeamType FortOwner = GameConstants.TeamType.Mob;

    public override RoomType roomType => RoomType.TowerAttack;
    public override bool isBetweenSides => true;
    public override bool forceThroughOpc => true;

    // Healing does not affect the monsters that defend a fort.
    public override bool healsMonsters => false;
    public override string WhySheltered(FieldPlayerController foe) => IsPart(foe, SiegeObjectElement.CORE)
        && SceneManager.mobManager.spownMonsterList.Exists(other => other.Exists() && !other.isDead && IsPart(other, SiegeObjectElement.GateDef)) ? FortGatesHold : "";
    public override float invincibleFieldInTime => Constants.invincibleSiegeFieldIn;
    public override float invincibleReviveTime => Constants.invincibleSiegeRevive;
    public override float? itemCoolTime => Constants.siegeItemUsedCoolTime;
    public override Type returnControl => typeof(HomePointReturnControl_AutoReturn_Client);

    /// <summary>Whether players fight for a fort on this map.</summary>
    public static bool CheckSiegeField(int fieldNo) =>
        GlobalResources.instance.siegeFortsData.FindFromAttackFortFieldNo(fieldNo) is not null;

    /// <summary>Whether only the owners of a fort can enter this map.</summary>
    public static bool CheckAfterSiegeField(int fieldNo) =>
        GlobalResources.instance.siegeFortsData.FindFromReleaseFortFieldNo(fieldNo) is not null;

    public override OverheadLifebar.NameSettingType? GetNameType(FieldPlayerController owner) =>
        owner.teamType == PlayerController.inst.teamType ? OverheadLifebar.NameSettingType.SiegeAlly
        : owner.teamType == FortOwner ? OverheadLifebar.NameSettingType.SiegeFortOwner : OverheadLifebar.NameSettingType.SiegeEnemy;

    public override MiniMap.IconKind? GetIconKind(GameConstants.TeamType team) =>
        team == PlayerController.inst.teamType ? MiniMap.IconKind.PARTY : team == FortOwner ? MiniMap.IconKind.MOB : MiniMap.IconKind.OPC;
}
