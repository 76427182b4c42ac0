using System.Collections;
using GELM.Preview;

/// <summary>Portrait of the player's own character.</summary>
public sealed class Portrait : Component
{
    const int Pixels = 232;

    [Bound] RawImage picture = null!;

    SceneObject? _shown;

    protected override void OnUpdate()
    {
        if (PlayerController.inst is not { avatarObject: { } model } || model == _shown || !model.Exists())
            return;
        _shown = model;
        StartTask(Take(PlayerController.inst.avatarDisplay));
    }

    protected override void OnDestroy() => picture.Texture?.Destroy();

    IEnumerator Take(AvatarDisplay look)
    {
        var isTaken = false;
        try
        {
            yield return FacePicture.Take(texture =>
            {
                picture.Texture?.Destroy();
                picture.Texture = texture;
                picture.Enabled = true;
                isTaken = true;
            }, look, Pixels, height: 1.24f, reach: 0.37f);
        }
        finally
        {
            // If the coroutine was stopped before the portrait was finished, for example because the main screen was hidden, the portrait
            // must be created again.
            if (!isTaken)
                _shown = null;
        }
    }
}
