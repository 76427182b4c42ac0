using System.Collections;

/// <summary>Light of gained experience: it rests for a moment and then flies to the player's own character.</summary>
public sealed class DropExpEffectController : Component
{
    static readonly Vector3 Breast = Vector3.UnitY;

    protected override void OnStart() => StartTask(Fly());

    IEnumerator Fly()
    {
        yield return new RealSeconds(GlobalResources.instance.constData.dropExpStayTime);
        var end = Clock.Now + GlobalResources.instance.constData.dropExpCollectTime;
        while (Clock.Now < end && PlayerController.inst.Exists())
        {
            // In each frame the light covers the same share of the remaining way as of the remaining time, so that it arrives in time
            // however the player moves.
            var left = end - Clock.Now + Clock.Delta;
            var way = PlayerController.inst.Transform.Position + Breast - Transform.Position;
            Transform.Position += way * (float)Math.Min(1, Clock.Delta / left);
            yield return null;
        }
        UISoundManager.PlaySound(UISoundManager.SoundType.DropExpGet);
        Object.Destroy();
    }
}
