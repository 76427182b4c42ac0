/// <summary>Changes the fog and light of a map in steps, for example for the hours of a day.</summary>
public sealed class SceneRenderChangeSettings : Component
{
    [Bound] public bool isLoop;
    [Bound] public List<ChangeRenderSettings> renderSetting = [];

    /// <summary>Fog and light at the end of a step, and the length of the step in seconds.</summary>
    [Bound]
    public sealed record ChangeRenderSettings
    {
        [Bound] public Color fogColor, ambientLight;
        [Bound] public float fogStartDistance, fogEndDistance, changeTime;

        public static ChangeRenderSettings Now => new()
        {
            fogColor = SceneSettings.FogColor, ambientLight = SceneSettings.AmbientLight,
            fogStartDistance = SceneSettings.FogStart, fogEndDistance = SceneSettings.FogEnd,
        };

        /// <summary>
        /// Applies a mixture of two settings. With a part of 0 only <paramref name="from"/> counts, with 1 only this object.
        /// </summary>
        public void Apply(ChangeRenderSettings from, float part)
        {
            SceneSettings.FogColor = Color.Lerp(from.fogColor, fogColor, part);
            SceneSettings.AmbientLight = Color.Lerp(from.ambientLight, ambientLight, part);
            SceneSettings.FogStart = float.Lerp(from.fogStartDistance, fogStartDistance, part);
            SceneSettings.FogEnd = float.Lerp(from.fogEndDistance, fogEndDistance, part);
        }
    }

    ChangeRenderSettings before = new();
    float cntTimer, stepTime;
    int nowSelect;

    /// <summary>
    /// Jumps to a time within the sequence of steps. Applies the values of the step at that time at once, and keeps them until the step is
    /// over.
    /// </summary>
    public void SetChangeRenderSettings(float totalTime)
    {
        if (renderSetting.Count == 0)
            return;
        var end = 0f;
        for (nowSelect = 0; nowSelect < renderSetting.Count - 1; nowSelect++)
        {
            if ((end += renderSetting[nowSelect].changeTime) >= totalTime)
                break;
        }
        if (end < totalTime)
            end += renderSetting[nowSelect].changeTime;
        before = renderSetting[nowSelect];
        cntTimer = 0;
        stepTime = Math.Max(end - totalTime, 0);
        before.Apply(before, 1);
    }

    protected override void OnStart() => Begin(0);

    protected override void OnFixedStep()
    {
        if (nowSelect >= renderSetting.Count)
            return;
        cntTimer += (float)(Clock.FixedDelta * Clock.Scale);
        var step = renderSetting[nowSelect];
        // A step with a duration of 0 applies its values at once.
        step.Apply(before, cntTimer < stepTime ? cntTimer / stepTime : 1);
        if (cntTimer >= stepTime)
            Begin(isLoop ? (nowSelect + 1) % renderSetting.Count : nowSelect + 1);
    }

    void Begin(int step)
    {
        nowSelect = step;
        cntTimer = 0;
        before = ChangeRenderSettings.Now;
        if (step < renderSetting.Count)
            stepTime = renderSetting[step].changeTime;
    }
}
