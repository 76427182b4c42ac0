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
        if (SceneManager.inst is not { currentField: { } field }
            || PlayerController.inst is not { avatarObject: { } model } || model == _shown || !model.Exists())
            return;
        _shown = model;
        StartTask(Take(PlayerController.inst.avatarDisplay, field));
    }

    protected override void OnDestroy() => picture.Texture?.Destroy();

    IEnumerator Take(AvatarDisplay look, FieldElement field)
    {
        var isTaken = false;
        try
        {
            yield return FacePicture.Take(texture =>
            {
                // A change of the map unloads the model's resources, which leaves the portrait empty.
                if (SceneManager.inst.currentField != field)
                {
                    texture.Destroy();
                    return;
                }
                picture.Texture?.Destroy();
                picture.Texture = texture;
                picture.Enabled = true;
                isTaken = true;
            }, look, Pixels, height: 1.24f, reach: 0.37f);
        }
        finally
        {
            // If the coroutine was stopped before the portrait was finished, for example because the main screen was hidden, or if the map
            // has changed, the portrait must be created again.
            if (!isTaken)
                _shown = null;
        }
    }
}
