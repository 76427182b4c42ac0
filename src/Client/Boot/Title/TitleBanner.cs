/*
 * Setting data clears the old picture and starts a download in a coroutine on the shared manager,
 * so the banner can change or vanish before the picture arrives. ReloadIcon therefore checks both
 * before it uses the result. The banner owns its texture: DestroyImage releases it on replacement
 * and when the banner is destroyed.
 */
using System.Collections;

namespace GELM;

/// <summary>
/// A banner on the title screen that opens a web page. Its picture is downloaded, and the banner takes on the shape of the picture.
/// </summary>
public sealed class TitleBanner : ButtonControlBase<TitleBanner>
{
    const double TimeOut = 30;
    const int Tries = 6;

    [Bound] RawImage _image = null!;
    [Bound] LayoutElement _layout = null!;
    MorvikSetting.LinkIconData? _data;

    public MorvikSetting.LinkIconData? data
    {
        get => _data;
        set
        {
            _data = value;
            // Square until the picture is there and its real proportions are known.
            _layout.PreferredWidth = _layout.PreferredHeight;
            DestroyImage();
            if (value is not null)
                CoroutineManager.Shared.StartTask(ReloadIcon(value.LinkImg ?? ""));
        }
    }

    protected override void OnDestroy() => DestroyImage();

    IEnumerator ReloadIcon(string imgURL)
    {
        Texture? picture = null;
        yield return WWWUtil.LoadWWW((string? _, Texture? texture) => picture = texture, imgURL, new byte[1], null, TimeOut, Tries);
        if (picture is null)
            yield break;
        // The banner is gone or now has another picture address. Nothing else holds this texture,
        // so it must be destroyed here or it would leak.
        if (!this.Exists() || _data?.LinkImg != imgURL)
        {
            picture.Destroy();
            yield break;
        }
        DestroyImage();
        _image.Texture = picture;
        _image.Enabled = true;
        // A picture of 300 x 200 at a preferred height of 100 gives a width of 150. Without the
        // cast, integer division would make the ratio 1.
        _layout.PreferredWidth = MathF.Ceiling((float)picture.Width / picture.Height * _layout.PreferredHeight);
    }

    void DestroyImage()
    {
        _image.Texture?.Destroy();
        _image.Texture = null;
        _image.Enabled = false;
    }
}
