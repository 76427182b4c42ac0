/// <summary>Moves textures over surfaces, with separate curves for the two directions.</summary>
[EffectPart]
public sealed class TweenUV2 : Component
{
    [Bound] public List<TweenUVData> m_DataList = [new()];

    [Bound]
    public sealed record TweenUVData
    {
        /// <summary>
        /// Also state at run time: Advance clears a flag when a curve with Style.Once ends. To
        /// replay it, reset the time as well, or the next frame ends it again.
        /// </summary>
        [Bound] public bool enabled_texu = true, enabled_texv = true;
        [Bound] public Material? targetMat;
        [Bound] public Vector2 to;
        [Bound] public TweenUV.Style style = TweenUV.Style.Loop;
        [Bound] public Curve animationCurveTexU = Curve.Linear, animationCurveTexV = Curve.Linear;
        public float deltaTime_texu, deltaTime_texv;
        /// <summary>
        /// Keeps the last offset of a direction that has stopped, so that the texture does not jump
        /// back while the other direction still moves. With to.X = 2 and a curve value of 0.25, X
        /// is 0.5.
        /// </summary>
        public Vector2 result_uv;
    }

    protected override void OnUpdate()
    {
        foreach (var data in m_DataList)
        {
            if (!data.enabled_texu && !data.enabled_texv)
                continue;
            if (data.enabled_texu)
                data.result_uv.X = data.to.X * TweenUV.Advance(ref data.deltaTime_texu, ref data.enabled_texu, data.animationCurveTexU, data.style);
            if (data.enabled_texv)
                data.result_uv.Y = data.to.Y * TweenUV.Advance(ref data.deltaTime_texv, ref data.enabled_texv, data.animationCurveTexV, data.style);
            data.targetMat?.MoveTexture(data.result_uv);
        }
    }
}
