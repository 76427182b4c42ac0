/*
 * Moves a damage number through its short life on the screen, projecting its world position again
 * on each call so that it stays at its place while the camera moves.
 */
namespace GELM;

public partial class DamageView
{
    const float viewTime = 0.8f, LeastAlpha = 0.3f;

    /// <summary>Moves a number on; false when its time is over.</summary>
    bool Advance(DamageLabel label, Camera mainCamera)
    {
        if (label.lifeTime >= viewTime)
            return false;
        var age = label.lifeTime / viewTime;
        var isVisible = TryPlace(label.position, mainCamera, out var place);
        if (isVisible)
        {
            var size = SceneManager.inst.graphicConfig.GetDamageValueSize(label.isCritical) * (Settings.damageShrinkingAnim ? 1 - age : 1);
            label.Place(place + new Vector2(0, age * GlobalResources.instance.constData.damageMoveLength), size, float.Lerp(1, LeastAlpha, age));
        }
        // Set on each call, because a number that left the view may come back into it.
        label.Object.Active = isVisible;
        // Time also passes while the number is hidden, so it still ends.
        label.lifeTime += (float)Clock.Delta;
        return true;
    }

    bool TryPlace(Vector3 position, Camera mainCamera, out Vector2 place)
    {
        place = default;
        // Z must be positive, otherwise the point lies behind the camera.
        var point = mainCamera.WorldToScreen(position);
        return point.Z > 0 && point.X >= 0 && point.X <= Screen.Main.Width && point.Y >= 0 && point.Y <= Screen.Main.Height
            && ScreenSpace.TryGetLocal(Object.Rect, new(point.X, point.Y), CanvasManager.instance.uiCamera, out place);
    }
}
