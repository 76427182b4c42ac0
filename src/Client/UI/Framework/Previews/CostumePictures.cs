using System.Collections;

namespace GELM.Preview;

/// <summary>
/// Draws pictures of the player's own character in different costumes, one after the other. Each picture is drawn only once, and is kept
/// while the window is open.
/// </summary>
public sealed class CostumePictures : Component
{
    const int Pixels = 256;

    readonly Dictionary<string, RenderTexture> _pictures = [];
    readonly List<(string Key, ItemElement[] Outfit, RawImage Figure, SceneObject Icon)> _waiting = [];
    TaskHandle? _drawing;

    /// <summary>Whether an item is best shown on a character, not as an icon.</summary>
    public static bool IsCostume(ItemElement? item) => item is { isAvatar: true, isPrev: true };

    public void Request(ItemElement item, RawImage figure, SceneObject icon) => Request([item], figure, icon);

    /// <summary>Replaces the icon of a costume by a picture of the costume, as soon as the picture has been drawn.</summary>
    /// <param name="outfit">Items that are worn together. The first one determines the distance of the camera.</param>
    /// <param name="figure">Image that shows the picture.</param>
    /// <param name="icon">Icon that the picture replaces.</param>
    public void Request(ItemElement[] outfit, RawImage figure, SceneObject icon)
    {
        var key = string.Join(' ', outfit.Select(item => item.itemNo));
        if (_pictures.TryGetValue(key, out var picture))
        {
            Show(picture, figure, icon);
            return;
        }
        _waiting.Add((key, outfit, figure, icon));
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
            var (key, outfit, _, _) = _waiting[0];
            var waiting = _waiting.FindAll(request => request.Key == key);
            _waiting.RemoveAll(request => request.Key == key);
            // Height and visible range of the camera. Small items are worn on the head or behind the shoulders, so the camera is close. If
            // such an item comes with a costume, the picture shows both completely.
            var (height, reach) = outfit[0].isHead || outfit[0].isAccessory ? (1.26f, 0.62f) : outfit.Length > 1 ? (1.2f, 0.95f) : (1.08f, 0.79f);
            yield return FacePicture.Take(picture => _pictures[key] = picture, AvatarViewer.LookWith(outfit), Pixels, height, reach);
            if (_pictures.TryGetValue(key, out var drawn))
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
