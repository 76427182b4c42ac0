using System.Collections;

namespace GELM.Preview;

/// <summary>Draws costumes as the own character wears them: each once, one after the other, and for as long as their window is open.</summary>
public sealed class CostumePictures : Component
{
    const int Pixels = 256;

    readonly Dictionary<int, RenderTexture> _pictures = [];
    readonly List<(ItemElement Item, RawImage Figure, SceneObject Icon)> _waiting = [];
    TaskHandle? _drawing;

    /// <summary>Whether a thing is seen best on somebody.</summary>
    public static bool IsCostume(ItemElement? item) => item is { isAvatar: true, isPrev: true };

    /// <summary>Shows the picture in place of the thing's icon, as soon as it is drawn.</summary>
    public void Request(ItemElement item, RawImage figure, SceneObject icon)
    {
        if (_pictures.TryGetValue(item.itemNo, out var picture))
        {
            Show(picture, figure, icon);
            return;
        }
        _waiting.Add((item, figure, icon));
        if (_drawing is not { IsDone: false })
            _drawing = StartTask(Draw());
    }

    protected override void OnDestroy()
    {
        foreach (var picture in _pictures.Values)
            picture.Destroy();
    }

    IEnumerator Draw()
    {
        while (_waiting.Count > 0)
        {
            var item = _waiting[0].Item;
            var waiting = _waiting.FindAll(request => request.Item == item);
            _waiting.RemoveAll(request => request.Item == item);
            // What is small sits on the head or behind the shoulders.
            var (height, reach) = item.isHead || item.isAccessory ? (1.26f, 0.62f) : (1.08f, 0.79f);
            yield return FacePicture.Take(picture => _pictures[item.itemNo] = picture, AvatarViewer.LookWith(item), Pixels, height, reach);
            if (_pictures.TryGetValue(item.itemNo, out var drawn))
                waiting.ForEach(request => Show(drawn, request.Figure, request.Icon));
        }
    }

    static void Show(Texture picture, RawImage figure, SceneObject icon)
    {
        if (!figure.Exists())
            return;
        figure.Texture = picture;
        figure.Object.Active = true;
        icon.Active = false;
    }
}
