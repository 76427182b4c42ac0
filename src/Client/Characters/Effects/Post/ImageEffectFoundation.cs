/// <summary>A full-screen effect for its camera. Most effects change one value from a start value to an end value.</summary>
public abstract class ImageEffectFoundation : Component, IImageEffect
{
    [Bound] public Material? EffectMaterial;
    [Bound] public float AnimFrom, AnimTo, AnimTime;

    bool _hasArrived;

    public float AnimCounter { get; protected set; }

    /// <summary>Progress of the change, from 0 to 1.</summary>
    public float AnimRate { get; private set; }
    public bool IsAnimFinish => AnimRate == 1;

    protected abstract string ShaderPath { get; }

    protected virtual bool IsAnimated => true;

    /// <summary>Adds the effect to the main camera. If the camera already has it, only its values are changed.</summary>
    public static void SetBegin<T>(Action<T> initialiser) where T : ImageEffectFoundation, new()
    {
        if (Camera.Main is { } camera)
            initialiser(camera.Object.GetOrAdd<T>());
    }

    /// <summary>Removes the first effect from the main camera.</summary>
    public static void SetFinish() => Finish<ImageEffectFoundation>();

    public void SetMaterial(Material material) => EffectMaterial = material;
    public void SetAnim(float time, float from, float to)
    {
        AnimTime = time;
        AnimFrom = from;
        AnimTo = to;
        AnimCounter = 0;
    }
    public void ResetAnim() => SetAnim(0, 0, 0);

    /// <summary>Advances the effect by one frame.</summary>
    public void CalcAnim()
    {
        AnimCounter += (float)Clock.GameDelta;
        AnimRate = AnimCounter < AnimTime ? AnimCounter / AnimTime : 1;
    }

    public float GetAnimState() => GetAnimState(AnimFrom, AnimTo);
    public float GetAnimState(float from, float to) => from + (to - from) * AnimRate;

    /// <summary>Loads an image that is embedded in the program.</summary>
    public static Texture? LoadTex(string path) =>
        path.Length > 0 && ProgramFiles.Read(path) is { } file ? Picture.Read(file, path) : null;

    public virtual void Apply(RenderTexture source, RenderTexture target)
    {
        EffectMaterial!.Set("_Time", (float)(Clock.GameTime % 3600));
        EffectMaterial.Set("_ScreenSize", new Vector4(Screen.Main.Width, Screen.Main.Height, 0, 0));
        RenderImageEffect(EffectMaterial);
        ImagePasses.Copy(source, target, EffectMaterial);
    }

    protected static void Finish<T>() where T : class
    {
        if (Camera.Main?.Get<T>() is Component effect)
            effect.Remove();
    }

    protected override void OnCreate()
    {
        ImageEffectShaders.Define();
        EffectMaterial ??= Shaders.Find(ShaderPath) is null ? null : new(ShaderPath);
        if (EffectMaterial is null)
            Enabled = false;
        else
            AwakeImageEffect();
    }

    /// <summary>The change runs only once. To repeat it, remove the effect from the camera and add it again.</summary>
    protected override void OnUpdate()
    {
        if (!IsAnimated || _hasArrived)
            return;
        CalcAnim();
        TakeAnimState();
        _hasArrived = IsAnimFinish;
    }

    protected virtual void AwakeImageEffect()
    {
    }

    /// <summary>Passes the effect's values to its material before each frame is drawn.</summary>
    protected abstract void RenderImageEffect(Material material);

    /// <summary>Updates the effect's value for the current progress.</summary>
    protected virtual void TakeAnimState()
    {
    }
}
