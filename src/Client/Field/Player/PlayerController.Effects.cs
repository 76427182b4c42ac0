// Skills, and what happens when nothing does. The player has neither yet.
public partial class PlayerController
{
    /// <summary>Uses a skill because the server says so.</summary>
    public void addInteruptSkill(int skillID) => Log.Info("combat", $"The character knows no skills yet and does not use {skillID}.");

    /// <summary>Takes the attack that fits the weapon.</summary>
    public void SetDefaultSkill(byte weaponCategoryNo, byte dualType, byte leftWeaponType) =>
        SceneManager.effectManager.LoadEffectsByWepCateDefSkill(weaponCategoryNo, dualType, leftWeaponType);

    /// <summary>Whether floors of the map carry the player with them.</summary>
    public void UpdateMoveFloorController(bool hasMoveFloor)
    {
        moveFloor.OnDestroy();
        moveFloor = hasMoveFloor ? new MoveFloorEnable(Transform) : MoveFloorDisable.instance;
    }

    /// <summary>Whether the player does something by itself when it stands idle.</summary>
    public void UpdateStandbyEmotionController(bool enable)
    {
    }
}
