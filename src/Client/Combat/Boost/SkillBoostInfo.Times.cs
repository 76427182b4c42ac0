namespace SkillBoost;

// In seconds of the unscaled clock; the ratios are what is left, from 1 to 0.
public partial class SkillBoostInfo
{
    public double GetStartTime() => startTime;

    public float GetBoostLimitTime() => (float)(boostLimitTime - (Clock.Now - startTime));
    public float GetBoostLimitRatio() => Ratio(GetBoostLimitTime(), boostTime);
    public double GetBoostStartTime() => startTime - (boostTime - boostLimitTime);

    public float GetCoolLimitTime() => (float)(coolLimitTime - (Clock.Now - startTime));
    public float GetCoolLimitTimeRatio() => Ratio(GetCoolLimitTime(), coolTime);
    public double GetCoolStartTime() => startTime - (coolTime - coolLimitTime);
    public double GetCoolEndTime() => startTime + coolLimitTime;

    // The server may set no end, or no time at all.
    static float Ratio(float left, float whole) => whole > 0 ? Math.Clamp(left / whole, 0, 1) : 0;
}
