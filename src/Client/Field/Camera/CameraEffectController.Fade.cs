// Darkens the map but not the characters: a dark surface hangs in front of the camera, and the characters are drawn over it.
public partial class CameraEffectController
{
    const int AboveFade = 3105, UsualOrder = -1;

    /// <summary>
    /// Metres between the camera and the dark surface. If the surface were much nearer, it would be faded out like anything that hides
    /// characters.
    /// </summary>
    const float FadeDistance = 5;

    enum FadeState { Ready, In, Stay, Out }

    static readonly Color clear = new(0, 0, 0, 0), fadeColor = new(0, 0, 0, 0.8f);

    SceneObject? fadeScreen;
    TweenTintColor fadeTween = null!;
    FadeState fadeState;
    float fadeElapsed, fadeExistTime;
    bool fadeUsesRate;

    static float fadeTime => GlobalResources.instance.constData.skillCameraFadeTime;

    public bool IsFadeing => fadeState != FadeState.Ready;

    public void CallFade(float existTime, bool usePlaybackRate)
    {
        if (isBoarding || !fadeScreen.Exists() && !CreateFadeScreen(refCamera))
            return;
        fadeExistTime = existTime;
        if (fadeState == FadeState.Stay)
            fadeElapsed = 0;
        if (fadeState is FadeState.Stay or FadeState.Out)
            return;
        if (fadeState == FadeState.Ready)
        {
            fadeUsesRate = usePlaybackRate;
            fadeTween.Value = clear;
            fadeScreen!.Active = true;
            SetRenderQueue(AboveFade);
        }
        Run(FadeState.Out, fadeColor);
    }

    public void FinalizeFade()
    {
        fadeState = FadeState.Ready;
        if (fadeScreen.Exists())
            fadeScreen.Active = false;
        SetRenderQueue(UsualOrder);
    }

    void UpdateFade()
    {
        if (!IsFadeing)
            return;
        fadeElapsed += Step(fadeUsesRate && fadeState == FadeState.Stay);
        switch (fadeState)
        {
            case FadeState.Out when fadeElapsed >= fadeTime:
                fadeState = FadeState.Stay;
                fadeElapsed = 0;
                break;
            case FadeState.Stay when fadeElapsed >= fadeExistTime:
                Run(FadeState.In, clear);
                break;
            case FadeState.In when fadeElapsed >= fadeTime:
                FinalizeFade();
                break;
        }
    }

    void Run(FadeState state, Color to)
    {
        fadeState = state;
        fadeElapsed = 0;
        fadeTween = TweenTintColor.Begin(fadeScreen!, fadeTween.Value, to, fadeTime);
    }

    bool CreateFadeScreen(Camera? camera)
    {
        if (!camera.Exists())
            return false;
        fadeScreen = new SceneObject("cam_black", camera.Object, isActive: false);
        fadeScreen.Transform.Place(new(0, 0, FadeDistance), Quaternion.Identity, new(camera.PixelSize, 1));
        fadeScreen.Add(new MeshRenderer { Mesh = Shapes.Quad, SharedMaterial = new("Fade"), CastsShadow = false });
        fadeScreen.Active = true;
        fadeTween = fadeScreen.Add(new TweenTintColor { Enabled = false });
        return true;
    }

    static void SetRenderQueue(int queue)
    {
        SceneManager.mobManager?.SetRenderQueue(queue);
        SceneManager.opcManager?.SetRenderQueue(queue);
        SceneManager.npcManager?.FindAll(npc => npc.Exists()).ForEach(npc => npc.SetRenderQueue(queue));
        if (PlayerController.inst.Exists())
            PlayerController.inst.SetRenderQueue(queue);
    }
}
