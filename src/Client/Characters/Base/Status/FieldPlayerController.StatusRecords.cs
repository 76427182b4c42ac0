// Values from which a character's speeds and factors are calculated. Factors are stored as the difference from 1.
public partial class FieldPlayerController
{
    /// <summary>Temporary buffs, each with its remaining seconds.</summary>
    public struct IncompleteBufInfo
    {
        public float speed_restTime, speed_val;
        public float attackSpeed_restTime, attackSpeed_val;
        public float coolSpeed_restTime, coolSpeed_val;
        public float castSpeed_restTime, castSpeed_val;
        public float chargeSpeed_restTime, chargeSpeed_val;
        public float rangeRate_restTime, rangeRate_val;
        public float collisionRate_restTime, collisionRate_val;
        public float weaponRate_restTime, weaponRate_val;
        public float armorRate_restTime, armorRate_val;
        public float hide_restTime, hide_walkRate;
        public float scale_restTime, scale_val;
        public float regene_restTime;
    }

    /// <summary>Permanent bonuses, for example from passive skills.</summary>
    public struct IncompletePassibInfo
    {
        public float chargeSpeed, moveSpeed;
    }

    /// <summary>Values that the server sets directly. They override all others.</summary>
    public struct IncompleteStatusInfo
    {
        public bool? hidding;
        public float? attackSpeed, coolSpeed, castSpeed, chargeSpeed, rangeRate, collisionRate, moveSpeed, avatarScale;
    }

    /// <summary>Resulting speeds and factors of the character in this frame.</summary>
    public struct StatusInfo
    {
        public bool hidding;
        public float attackSpeed, coolReductionRate, castSpeed, chargeSpeed, rangeRate, collisionRate, moveSpeed;
        public float rolling_coolTimeAdd, rolling_invincibleTimeAdd;
        public bool superarmor_enable;
        public int sp_costAdd;
        public float sp_costAdd_rate, avatar_scaleAdd, vip_chara_scale_add;
    }
}
