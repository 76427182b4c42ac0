// Status values of a character in this frame, with all buffs applied.
public partial class FieldPlayerController
{
    /// <summary>Change of the character's size, as a fraction of its normal size. It is limited by game constants.</summary>
    public float ScaleAdd
    {
        get => finalStatus.avatar_scaleAdd + finalStatus.vip_chara_scale_add;
        set
        {
            // Without a model the value is dropped, not stored; UpdateStatus sets it again on its
            // next call.
            if (!avatarObject.Exists())
                return;
            var least = GameConstants.Keep(static constants => constants.avatarScaleLowerLimit) / 100;
            var most = GameConstants.Keep(static constants => constants.avatarScaleUpperLimit) / 100;
            // The limits apply to this part alone. The getter adds vip_chara_scale_add afterwards,
            // and the model's scale includes both.
            finalStatus.avatar_scaleAdd = Math.Min(Math.Max(value, least), most);
            avatarObject.Transform.LocalScale = new(1 + ScaleAdd);
        }
    }

    /// <summary>Speed factor while the character charges a skill, because it then walks slowly.</summary>
    public float chargeMoveRate { get; set; } = 1;

    void UpdateStatus(float frameTime)
    {
        // Comes first, so that a buff that runs out in this frame no longer counts below.
        CountDownBufs(frameTime);
        finalStatus.attackSpeed = serverStatus.attackSpeed ?? While(buf.attackSpeed_restTime, buf.attackSpeed_val);
        finalStatus.castSpeed = serverStatus.castSpeed ?? While(buf.castSpeed_restTime, buf.castSpeed_val);
        // A value from the server replaces the whole sum, not just the buff. With a passive 0.1
        // and a buff of 0.2 the result is 0.3, but a reported 0.25 gives 0.25.
        finalStatus.chargeSpeed = serverStatus.chargeSpeed ?? passib.chargeSpeed + While(buf.chargeSpeed_restTime, buf.chargeSpeed_val);
        finalStatus.collisionRate = serverStatus.collisionRate ?? While(buf.collisionRate_restTime, buf.collisionRate_val);
        finalStatus.coolReductionRate = serverStatus.coolSpeed ?? While(buf.coolSpeed_restTime, buf.coolSpeed_val);
        finalStatus.hidding = serverStatus.hidding ?? buf.hide_restTime > 0;
        finalStatus.rangeRate = serverStatus.rangeRate ?? While(buf.rangeRate_restTime, buf.rangeRate_val);
        finalStatus.moveSpeed = serverStatus.moveSpeed
            ?? passib.moveSpeed + While(buf.speed_restTime, buf.speed_val) + While(buf.hide_restTime, buf.hide_walkRate);
        if (serverStatus.avatarScale is { } scale)
            ScaleAdd = scale;
        else if (NetManager.inst is not { isLoginExec: true })
            ScaleAdd = While(buf.scale_restTime, buf.scale_val);
        // Starts from the constant speed each time, so that repeated calls do not add up. With
        // moveSpeed 0.2 and chargeMoveRate 0.5 the factor is 0.6.
        walkSpeed = ConstantData.walkSpeed * (1 + finalStatus.moveSpeed) * chargeMoveRate;
        runSpeed = ConstantData.runSpeed * (1 + finalStatus.moveSpeed) * chargeMoveRate;
        damage_area_updated = true;
    }

    void CountDownBufs(float frameTime)
    {
        Count(ref buf.speed_restTime);
        Count(ref buf.attackSpeed_restTime);
        Count(ref buf.coolSpeed_restTime);
        Count(ref buf.castSpeed_restTime);
        Count(ref buf.scale_restTime);
        Count(ref buf.chargeSpeed_restTime);
        Count(ref buf.hide_restTime);
        Count(ref buf.rangeRate_restTime);
        Count(ref buf.collisionRate_restTime);
        Count(ref buf.weaponRate_restTime);
        Count(ref buf.armorRate_restTime);

        void Count(ref float time)
        {
            // Stops at zero: 0.01 seconds left and a frame of 0.03 give 0, not -0.02.
            if (time > 0)
                time = Math.Max(time - frameTime, 0);
        }
    }

    /// <summary>
    /// Zero is neutral here, because the results are added to other values or to 1.
    /// </summary>
    static float While(float restTime, float value) => restTime > 0 ? value : 0;
}
