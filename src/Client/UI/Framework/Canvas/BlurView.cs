/// <summary>A blurred picture of the screen, which serves as the background of a window. It is taken when the view opens.</summary>
public sealed class BlurView : Component
{
    [Bound] RawImage _effectCom = null!;

    /// <summary>Camera of the game world. It is switched off while the blurred picture covers the world.</summary>
    Camera? covered;

    public static BlurView Create(SceneObject parent) => UIUtil.CreateUI<BlurView>("GELM/Common/Blur", parent);

    protected override void OnCreate() => Capture();

    protected override void OnDestroy()
    {
        Uncover();
        _effectCom.Texture?.Destroy();
    }

    /// <summary>
    /// Takes the picture at the end of the frame, when the screen is complete. Until then this view must stay invisible, because it would
    /// otherwise be in the picture.
    /// </summary>
    public void Capture()
    {
        _effectCom.Enabled = false;
        Uncover();
        this.DoEndOfFrame(() =>
        {
            _effectCom.Texture?.Destroy();
            _effectCom.Texture = ImagePasses.CaptureScreen(blurPasses: 3);
            _effectCom.Color = UIUtil.DefaultBlurColor;
            _effectCom.Enabled = true;
            covered = Camera.Main;
            covered?.IsCovered = true;
        });
    }

    void Uncover() => covered?.IsCovered = false;
}
