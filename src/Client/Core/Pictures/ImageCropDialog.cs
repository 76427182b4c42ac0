/// <summary>Lets the player crop a picture to a circle by moving and enlarging it behind a round opening.</summary>
public sealed class ImageCropDialog : DialogBase<Texture?>
{
    const int RimSize = 512;

    [Bound] ScrollView _view = null!;
    [Bound] RawImage _picture = null!, _rim = null!;
    [Bound] Slider _zoom = null!;
    [Bound] Button _yesButton = null!, _noButton = null!;

    public static ImageCropDialog Create(Action<Texture?>? resultAction, Texture source)
    {
        var dialog = UIUtil.CreatePanelUI<ImageCropDialog>("GELM/Dialog/ImageCropDialog", CanvasManager.Layer.Dialog);
        dialog.resultAction = resultAction;
        dialog._picture.Texture = source;
        dialog.Zoom(dialog._zoom.Value);
        return dialog;
    }

    public override void SelectFirstObject() => _yesButton.Select();

    protected override void RegistEvent()
    {
        Wire(_yesButton, () => Answer(Cut()));
        Wire(_noButton, OnBack);
        Wire(backgroundButton, OnBack);
        _zoom.OnValueChanged.Add(Zoom);
        _rim.Texture = CreateRim();
    }

    protected override void OnBack() => Answer(null);

    protected override void OnDestroy() => _rim.Texture?.Destroy();

    // Zooms around the centre of the round opening.
    void Zoom(float factor)
    {
        if (_picture.Texture is not { } source)
            return;
        var before = _picture.Rect.SizeDelta;
        var size = new Vector2(source.Width, source.Height) * (_view.View.Width / Math.Min(source.Width, source.Height) * factor);
        _picture.Rect.SizeDelta = size;
        _picture.Rect.AnchoredPosition *= size / before;
    }

    Texture Cut()
    {
        var source = _picture.Texture!;
        var rect = _picture.Rect;
        var side = Math.Clamp((int)(_view.View.Width / rect.Width * source.Width), 1, Math.Min(source.Width, source.Height));
        var middle = (new Vector2(0.5f) - rect.AnchoredPosition / rect.Size) * new Vector2(source.Width, source.Height);
        var left = Math.Clamp((int)middle.X - side / 2, 0, source.Width - side);
        var bottom = Math.Clamp((int)middle.Y - side / 2, 0, source.Height - side);
        return Draw(side, (x, y, share) =>
        {
            var pixel = source.Pixels![(bottom + y) * source.Width + left + x];
            return pixel & 0xFFFFFF | (uint)((pixel >> 24) * share) << 24;
        });
    }

    static Texture CreateRim() => Draw(RimSize, (_, _, share) => (uint)((1 - share) * 144) << 24);

    // Creates a round picture. Pixels on the edge of the circle are partly transparent, so that the edge looks smooth.
    static Texture Draw(int side, Func<int, int, float, uint> pixel)
    {
        var texture = new Texture(side, side, "round picture");
        var radius = side / 2f;
        for (var i = 0; i < side * side; i++)
        {
            var x = i % side;
            var y = i / side;
            texture.Pixels![i] = pixel(x, y, Math.Clamp(radius - Vector2.Distance(new(x + 0.5f, y + 0.5f), new(radius)) + 0.5f, 0, 1));
        }
        texture.Upload();
        return texture;
    }
}
