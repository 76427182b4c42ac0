/// <summary>Exponential easing curves. They are not rescaled, so a curve may start slightly above 0 or end slightly below 1.</summary>
public static class EaseCurve
{
    const float stf_exp = -5;

    public static float ExpOut(float _val) => (float)Out(_val);

    public static float ExpIn(float _val) => (float)In(_val);

    public static float ExpInOut(float _val)
    {
        var t = 2.0 * _val;
        return (float)(t <= 1 ? 0.5 * In(t) : 0.5 + 0.5 * Out(t - 1));
    }

    public static float ExpOutIn(float _val)
    {
        var t = 2.0 * _val;
        return (float)(t <= 1 ? 0.5 * Out(t) : 0.5 + 0.5 * In(t - 1));
    }

    static double Out(double t) => 1 - Math.Exp(stf_exp * t);

    static double In(double t) => Math.Exp(stf_exp * (1 - t));
}
