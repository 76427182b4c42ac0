/// <summary>
/// Moves textures over surfaces such as water. Each texture moves in one direction, and a curve sets how far it has moved at each time.
/// </summary>
[EffectPart]
public sealed class TweenUV : Component
{
    public enum Style { Once, Loop }

    [Bound] public List<TweenUVData> m_DataList = [];

    [Bound]
    public sealed record TweenUVData
    {
        [Bound] public bool enabled = true;
        [Bound] public Material? targetMat;
        [Bound] public Vector2 to;
        [Bound] public Style style = Style.Loop;
        [Bound] public Curve animationCurve = Curve.Linear;
        public float deltaTime;
    }

    protected override void OnUpdate()
    {
        foreach (var data in m_DataList)
        {
            if (!data.enabled)
                continue;
            var share = Advance(ref data.deltaTime, ref data.enabled, data.animationCurve, data.style);
            data.targetMat?.MoveTexture(data.to * share);
        }
    }

    /// <summary>
    /// Advances the time by one frame and returns the curve's value. A curve that runs only once is switched off at its end.
    /// </summary>
    public static float Advance(ref float time, ref bool isOn, Curve curve, Style style)
    {
        time += (float)Clock.GameDelta;
        if (curve.EndTime < time)
        {
            if (style == Style.Loop)
                time = curve.StartTime;
            else
                isOn = false;
        }
        return curve.At(time);
    }
}
