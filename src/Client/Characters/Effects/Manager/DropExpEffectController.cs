using System.Collections;

/// <summary>Light that represents gained experience. It rests for a moment and then flies to the player's own character.</summary>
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
            // In each frame, the light covers the same fraction of the remaining distance as of the remaining time. So it arrives in time
            // even if the player moves.
            var left = end - Clock.Now + Clock.Delta;
            var way = PlayerController.inst.Transform.Position + Breast - Transform.Position;
            Transform.Position += way * (float)Math.Min(1, Clock.Delta / left);
            yield return null;
        }
        UISoundManager.PlaySound(UISoundManager.SoundType.DropExpGet);
        Object.Destroy();
    }
}
