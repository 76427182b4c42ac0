using System.Collections;

/// <summary>Lets the light of gained experience rest a moment and then fly to the own player.</summary>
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
            // The same share of the way as of the time that is left, so that it arrives however the player moves.
            var left = end - Clock.Now + Clock.Delta;
            var way = PlayerController.inst.Transform.Position + Breast - Transform.Position;
            Transform.Position += way * (float)Math.Min(1, Clock.Delta / left);
            yield return null;
        }
        UISoundManager.PlaySound(UISoundManager.SoundType.DropExpGet);
        Object.Destroy();
    }
}
