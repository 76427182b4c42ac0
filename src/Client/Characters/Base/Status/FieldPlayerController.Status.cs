// Speeds and factors of a character. They are recalculated in every frame from the server's values and from the character's buffs and
// bonuses.
public partial class FieldPlayerController
{
    protected IncompleteBufInfo buf;
    protected IncompletePassibInfo passib;
    protected IncompleteStatusInfo serverStatus;
    protected StatusInfo finalStatus;

    public float attackSpeed => 1 + finalStatus.attackSpeed;
    public float castSpeed => 1 + finalStatus.castSpeed;
    public float chargeSpeed => 1 + finalStatus.chargeSpeed;
    public float rangeRate => 1 + finalStatus.rangeRate;
    public float collisionRate => 1 + finalStatus.collisionRate;
    public float coolTimeRate => Math.Max(1 - finalStatus.coolReductionRate, 0);
    public float finalStatusMoveSpeed => finalStatus.moveSpeed;
    public float finalStatusSpCostRate => finalStatus.sp_costAdd_rate;
    public bool IsSuperArmor => finalStatus.superarmor_enable;
    public bool isHiding => finalStatus.hidding;
    public float Buf_speed_val => buf.speed_val;

    /// <summary>Seconds between two dodges.</summary>
    public float stepCoolTime => stepCoolTimeBase + finalStatus.rolling_coolTimeAdd;

    public void InitBufInfo() => buf = default;
    public void InitPassibInfo() => passib = default;
    public void InitServerStatus() => serverStatus = default;
    public void InitFinalStatus() => finalStatus = default;

    public void SetPassib_moveSpeed(float value) => passib.moveSpeed = value;
    public void SetPassib_chargeSpeed(float value) => passib.chargeSpeed = value;

    public void SetServerStatus_hidding(bool value) => serverStatus.hidding = value;
    public virtual void SetServerStatus_attackSpeed(float value) => serverStatus.attackSpeed = value;
    public virtual void SetServerStatus_coolSpeed(float value) => serverStatus.coolSpeed = value;
    public virtual void SetServerStatus_castSpeed(float value) => serverStatus.castSpeed = value;
    public virtual void SetServerStatus_chargeSpeed(float value) => serverStatus.chargeSpeed = value;
    public virtual void SetServerStatus_rangeRate(float value) => serverStatus.rangeRate = value;
    public virtual void SetServerStatus_collisionRate(float value) => serverStatus.collisionRate = value;
    public virtual void SetServerStatus_moveSpeed(float value) => serverStatus.moveSpeed = value;
    public virtual void SetServerStatus_avatarScale(float value) => serverStatus.avatarScale = value;

    // The values set by the methods below stay until they are set again. All other final values are recalculated in each frame.
    public void SetFinalStatus_SuperArmorEnable(bool value) => finalStatus.superarmor_enable = value;
    public void SetFinalStatus_SpCostAdd(int value) => finalStatus.sp_costAdd = value;
    public void SetFinalStatus_SpCostAddRate(float value) => finalStatus.sp_costAdd_rate = value;
    public void SetFinalStatus_RollingInvincibleTimeAdd(float value) => finalStatus.rolling_invincibleTimeAdd = value;
    public void SetFinalStatus_RollingCoolTimeAdd(float value) => finalStatus.rolling_coolTimeAdd = value;
    public void SetFinalStatus_vipCharaScaleAdd(float value) => finalStatus.vip_chara_scale_add = value;

    public virtual void SetCondition(CharConditionPacket packet) => m_condition_manager.SetCondition(packet.info);

    public virtual void SetBuf(CharBufPacket packet)
    {
        var info = packet.info;
        TakeCommonBufs(info);
        buf.coolSpeed_restTime = info.coolSpeed_restTime;
        buf.coolSpeed_val = info.coolSpeed_val;
        buf.chargeSpeed_restTime = info.chargeSpeed_restTime;
        buf.chargeSpeed_val = info.chargeSpeed_val;
        buf.rangeRate_restTime = info.rangeRate_restTime;
        buf.rangeRate_val = info.rangeRate_val;
        buf.collisionRate_restTime = info.collisionRate_restTime;
        buf.collisionRate_val = info.collisionRate_val;
        m_condition_manager.SetBuf(buf);
    }

    /// <summary>Applies the short version of a character's buffs, which does not contain cooldown, charging and range.</summary>
    public virtual void SetBuf(CharBufMinimumPacket packet)
    {
        TakeCommonBufs(packet.info);
        m_condition_manager.SetBuf(buf);
    }

    void TakeCommonBufs(ServerBufInfo info)
    {
        buf.speed_restTime = info.speed_restTime;
        buf.speed_val = info.speed_val;
        buf.attackSpeed_restTime = info.attackSpeed_restTime;
        buf.attackSpeed_val = info.attackSpeed_val;
        buf.castSpeed_restTime = info.castSpeed_restTime;
        buf.castSpeed_val = info.castSpeed_val;
        buf.weaponRate_restTime = info.weaponRate_restTime;
        buf.weaponRate_val = info.weaponRate_val;
        buf.armorRate_restTime = info.armorRate_restTime;
        buf.armorRate_val = info.armorRate_val;
        buf.hide_restTime = info.hide_restTime;
        buf.hide_walkRate = info.hide_walkRate;
        buf.regene_restTime = info.regene_restTime;
    }

    /// <summary>Updates the name, icons and hit points above the character.</summary>
    public void LifeBarUpdate(bool nameUpdate, bool iconUpdate)
    {
        if (!overheadPanel.Exists())
            return;
        if (nameUpdate)
            overheadPanel.InitLifebar();
        if (iconUpdate)
            overheadPanel.InitIcon();
        if (!nameUpdate && !iconUpdate)
            overheadPanel.UpdateDisplay();
    }
}
