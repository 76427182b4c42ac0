/// <summary>Leads fog and light of a map through steps, such as the hours of a day.</summary>
public sealed class SceneRenderChangeSettings : Component
{
    [Bound] public bool isLoop;
    [Bound] public List<ChangeRenderSettings> renderSetting = [];

    /// <summary>What is reached at the end of a step, and in how many seconds.</summary>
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

        /// <summary>Shows a part of the way, 0 to 1, from other settings to these.</summary>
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

    /// <summary>Goes on from a moment since the beginning. Its step is over at once, and lasts for what is left of it.</summary>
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
        // A step without a time is there at once.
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
