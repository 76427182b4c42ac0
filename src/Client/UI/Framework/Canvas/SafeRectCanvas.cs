/// <summary>Scales the canvas so that an area of 1920 x 1080 canvas units fits into the safe area of the screen.</summary>
public sealed class SafeRectCanvas : Component, ISafeAreaUser
{
    protected override void OnCreate() => Set();

    public void Set()
    {
        var safe = Screen.Main.SafeArea;
        var fraction = Screen.Main.Width / Screen.Main.Height < 2 ? safe.Width : safe.Height;
        this.GetOrAddComponent<CanvasScaler>().ReferenceResolution = UIUtil.minCanvasSize / fraction;
    }
}
