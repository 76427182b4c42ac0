/// <summary>Temporary effects on a character's stats, each with its amount and its remaining seconds.</summary>
public struct ServerBufInfo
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
    public float regene_restTime;
}
