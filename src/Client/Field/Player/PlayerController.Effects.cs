using System.Collections;

// Boosts, bonuses and mounts. The player has none yet.
public partial class PlayerController
{
    /// <summary>Whether some skills are stronger for a while.</summary>
    public bool isSkillBoost => false;

    public void SetSkillBoostInfo(SkillBoostInfoResponsePacket info)
    {
    }

    public void ResetSkillBoostInfo()
    {
    }

    /// <summary>Asks the server which skills are boosted.</summary>
    public IEnumerator LoadSkillBoost(Action? done)
    {
        done?.Invoke();
        yield break;
    }

    /// <summary>Uses a skill because the server says so.</summary>
    public void addInteruptSkill(int skillID) => Log.Info("combat", $"The character knows no skills yet and does not use {skillID}.");

    /// <summary>Shows the icons of what raises the character.</summary>
    public void SetLoginBornusBuf(CharSpecialBonusInfo info)
    {
    }

    /// <summary>Takes the attack that fits the weapon.</summary>
    public void SetDefaultSkill(byte weaponCategoryNo, byte dualType, byte leftWeaponType)
    {
    }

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
