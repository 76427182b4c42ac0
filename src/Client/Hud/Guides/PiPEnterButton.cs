/*
 * Starts picture-in-picture from a HUD button: OnCreate wires the click and sets whether the
 * object is active, and a click runs Enter as a coroutine, which starts the mode or, if it is
 * turned off, yields a dialog that says so.
 */
using System.Collections;
using Morvik;

/// <summary>Button that shrinks the game to a small floating picture, on devices that support this.</summary>
public sealed class PiPEnterButton : Component
{
    const int LastSdkWithout = 25;

    [Bound] Button button = null!;
    [Bound] Text buttonLabel = null!;

    public static PiPEnterButton? inst { get; private set; }

    public void OnClick() => CommonUtilBase.StartCoroutine(Enter());

    protected override void OnCreate()
    {
        inst = this;
        button.OnClick.Add(OnClick);
        buttonLabel.Value = "PIP";
        // The comparison is strict: 25 hides the button, 26 can show it.
        Object.Active = GlobalResources.instance.constData.enablePipMode && PlatformUtil.androidSdkVer > LastSdkWithout;
    }

    protected override void OnDestroy()
    {
        if (inst == this)
            inst = null;
    }

    static IEnumerator Enter()
    {
        if (PlatformUtil.enablePiPMode)
            PlatformUtil.StartPiPMode();
        else
            yield return OkDialog.Create(null, "", StringTable.PictureInPictureIsOff);
    }
}
