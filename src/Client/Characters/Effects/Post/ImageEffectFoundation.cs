/// <summary>An effect over the whole picture of its camera. Most change one value on the way from a first to a last one.</summary>
public abstract class ImageEffectFoundation : Component, IImageEffect
{
    [Bound] public Material? EffectMaterial;
    [Bound] public float AnimFrom, AnimTo, AnimTime;

    bool _hasArrived;

    public float AnimCounter { get; protected set; }

    /// <summary>How much of the way is gone, 0 to 1.</summary>
    public float AnimRate { get; private set; }
    public bool IsAnimFinish => AnimRate == 1;

    protected abstract string ShaderPath { get; }

    protected virtual bool IsAnimated => true;

    /// <summary>Puts it on the main camera, or gives the one that is there other values.</summary>
    public static void SetBegin<T>(Action<T> initialiser) where T : ImageEffectFoundation, new()
    {
        if (Camera.Main is { } camera)
            initialiser(camera.Object.GetOrAdd<T>());
    }

    /// <summary>Takes the first effect off the main camera.</summary>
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

    /// <summary>Goes on by one frame.</summary>
    public void CalcAnim()
    {
        AnimCounter += (float)Clock.GameDelta;
        AnimRate = AnimCounter < AnimTime ? AnimCounter / AnimTime : 1;
    }

    public float GetAnimState() => GetAnimState(AnimFrom, AnimTo);
    public float GetAnimState(float from, float to) => from + (to - from) * AnimRate;

    /// <summary>A picture that comes with the program.</summary>
    public static Texture? LoadTex(string path) =>
        path.Length > 0 && ProgramFiles.Read(path) is { } file ? Picture.Read(file, path) : null;

    public virtual void Apply(RenderTexture source, RenderTexture target)
    {
        EffectMaterial!.Set("_Time", (float)Clock.GameTime);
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

    /// <summary>Runs once. To see it again, take the effect off first.</summary>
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

    /// <summary>Hands its values to the material, before each picture.</summary>
    protected abstract void RenderImageEffect(Material material);

    /// <summary>Takes the value that belongs to this moment.</summary>
    protected virtual void TakeAnimState()
    {
    }
}
