/// <summary>A blurred picture of the screen as it was when the view opened, to stand behind a window.</summary>
public sealed class BlurView : Component
{
    [Bound] RawImage _effectCom = null!;

    /// <summary>The camera of the world, which is hidden behind its picture.</summary>
    Camera? covered;

    public static BlurView Create(SceneObject parent) => UIUtil.CreateUI<BlurView>("GELM/Common/Blur", parent);

    protected override void OnCreate() => Capture();

    protected override void OnDestroy()
    {
        Uncover();
        _effectCom.Texture?.Destroy();
    }

    /// <summary>The screen is whole at the end of the frame only; until then the view itself must not be on it.</summary>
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
