// Setters for single buffs, which server commands call. They set the buff's value, its remaining seconds, or both.
public partial class FieldPlayerController
{
    public void SetSpeedBuf(float val, float time) => (buf.speed_val, buf.speed_restTime) = (val, time);
    public void SetAttackSpeedBuf(float val, float time) => (buf.attackSpeed_val, buf.attackSpeed_restTime) = (val, time);
    public void SetCoolSpeedBuf(float val, float time) => (buf.coolSpeed_val, buf.coolSpeed_restTime) = (val, time);
    public void SetCastSpeedBuf(float val, float time) => (buf.castSpeed_val, buf.castSpeed_restTime) = (val, time);
    public void SetScalseBuf(float val, float time) => (buf.scale_val, buf.scale_restTime) = (val, time);

    public void set_charge_speed_buf(float v, float t) => (buf.chargeSpeed_val, buf.chargeSpeed_restTime) = (v, t);
    public void set_range_rate_buf(float v, float t) => (buf.rangeRate_val, buf.rangeRate_restTime) = (v, t);
    public void set_collision_rate_buf(float v, float t) => (buf.collisionRate_val, buf.collisionRate_restTime) = (v, t);
    public void set_weapon_rate_buf(float v, float t) => (buf.weaponRate_val, buf.weaponRate_restTime) = (v, t);
    public void set_armor_rate_buf(float v, float t) => (buf.armorRate_val, buf.armorRate_restTime) = (v, t);
    public void set_regene_buf(float t) => buf.regene_restTime = t;

    public void set_buf_chargeSpeed_time(float t) => buf.chargeSpeed_restTime = t;
    public void set_buf_hide_time(float t) => buf.hide_restTime = t;
    public void set_buf_rangeRate_time(float t) => buf.rangeRate_restTime = t;
    public void set_buf_collisionRate_time(float t) => buf.collisionRate_restTime = t;
    public void set_buf_weaponRate_time(float t) => buf.weaponRate_restTime = t;
    public void set_buf_armorRate_time(float t) => buf.armorRate_restTime = t;

    // The two methods below take time and speed in opposite orders, so name the arguments when calling them.
    public void SetBuf_HideRestTimeWalkRate(float time, float walkRate) => (buf.hide_restTime, buf.hide_walkRate) = (time, walkRate);
    public void SetHideTime(float walkRate, float time) => (buf.hide_restTime, buf.hide_walkRate) = (time, walkRate);
}
