/*
 * Decides the text, colour and background of a damage number, and then moves it until its time is
 * over. GetColor, GetBackgroundSprite and TextOf work from the hit and the current settings, which
 * are read anew on each call. Advance adds the time of one frame per call, so it has to be called
 * once per frame for each label until it returns false. It gets the screen position from TryPlace,
 * and hides the label while there is none.
 */
using System.Globalization;
using System.Text;

namespace GELM;

// Texts and colours of damage numbers. Each type of number has several colours; the first is for hits by the player's own character.
public partial class DamageView
{
    const long damageDigitK = 1000, damageDigitM = 1000000;

    /// <summary>
    /// Shared by all calls of TextOf, which must clear it first and must not overlap.
    /// </summary>
    static readonly StringBuilder damageTextBuilder = new();

    [Bound] public Color ToOwnDamageColor_Own = new(0.7058824f, 0.0627451f, 0), ToOwnDamageColor_Other = new(0.7058824f, 0.0627451f, 0);
    [Bound] public Color ToEnemyDamageColor_Own = Color.White, ToEnemyDamageColor_Other = Color.White;
    [Bound] public Color CriticalColor_Own = Color.White, CriticalColor_Other = Color.White;
    [Bound] public Color HealColor_Own = new(0.49019608f, 0.77254903f, 0), HealColor_Other = new(0.49019608f, 0.77254903f, 0);

    /// <summary>Background pictures for critical damage and critical healing.</summary>
    [Bound] Sprite _damageCriticalSprite = null!, _healCreaticalSprite = null!;

    static Config.UIConfig Settings => SceneManager.inst.uiConfig;

    /// <summary>
    /// The element colour goes before the damage type, even for healing, but needs the setting and
    /// a hit by or on the player's own character.
    /// </summary>
    public Color GetColor(DamageInfo info)
    {
        var isOwnAttack = IsOwnAttack(info.response);
        // Hits with a high-level element are shown in the colour of that element.
        if (Settings.damageElementColor && (isOwnAttack || info.target.IsOwnPC) && CommonUtilBase.IsHighElement((ElementType)info.response.atkElementNo))
            return CommonUtilBase.GetElementDamageColor((ElementType)info.response.atkElementNo, isOwnAttack);
        return info.damageType switch
        {
            DamageType.Heal => isOwnAttack ? HealColor_Own : HealColor_Other,
            DamageType.ToOwnDamage => isOwnAttack ? ToOwnDamageColor_Own : ToOwnDamageColor_Other,
            _ => isOwnAttack ? ToEnemyDamageColor_Own : ToEnemyDamageColor_Other,
        };
    }

    /// <summary>
    /// Null makes DamageLabel.Show hide the picture and the word beside it, and so isCritical
    /// becomes false there.
    /// </summary>
    public Sprite? GetBackgroundSprite(bool isCritical, DamageType type) =>
        !isCritical ? null : type == DamageType.Heal ? _healCreaticalSprite : _damageCriticalSprite;

    static string TextOf(HitSkillResponsePacket response)
    {
        var value = Math.Abs(response.inDamage);
        damageTextBuilder.Clear();
        // The sign is dropped by Math.Abs above, so a negative amount is recognised from the
        // packet and shown with a plus.
        if (response.inDamage < 0 && Settings.damageElementColor)
            damageTextBuilder.Append('+');
        if (value < damageDigitK || !Settings.damageAbbreviationShow)
            damageTextBuilder.Append(value);
        else
        {
            // 12345 becomes 12.3K, 999999 becomes 999.9K and 1999999 becomes 1.9M.
            var (unit, letter) = value >= damageDigitM ? (damageDigitM, 'M') : (damageDigitK, 'K');
            // Round down, so that the displayed number never exceeds the real damage.
            damageTextBuilder.Append(CultureInfo.InvariantCulture, $"{value / unit}.{value % unit * 10 / unit}{letter}");
        }
        return damageTextBuilder.ToString();
    }

    const float viewTime = 0.8f, LeastAlpha = 0.3f;

    /// <summary>Moves a damage number upwards; returns false when it has to disappear.</summary>
    bool Advance(DamageLabel label, Camera mainCamera)
    {
        if (label.lifeTime >= viewTime)
            return false;
        // Runs from 0 to just below 1. After 0.4 of 0.8 seconds it is 0.5: the number has risen
        // half its way, its alpha is 0.65, and with the shrinking setting it has half its size.
        var age = label.lifeTime / viewTime;
        var isVisible = TryPlace(label.position, mainCamera, out var place);
        if (isVisible)
        {
            var size = SceneManager.inst.graphicConfig.GetDamageValueSize(label.isCritical) * (Settings.damageShrinkingAnim ? 1 - age : 1);
            label.Place(place + new Vector2(0, age * GlobalResources.instance.constData.damageMoveLength), size, float.Lerp(1, LeastAlpha, age));
        }
        label.Object.Active = isVisible;
        // Added after placing, so a new label is first drawn at age 0, and added for hidden labels
        // too, so that they also end.
        label.lifeTime += (float)Clock.Delta;
        return true;
    }

    bool TryPlace(Vector3 position, Camera mainCamera, out Vector2 place)
    {
        place = default;
        var point = mainCamera.WorldToScreen(position);
        // The conversion to local coordinates runs only for points in front of the camera and
        // within the screen, edges included.
        return point.Z > 0 && point.X >= 0 && point.X <= Screen.Main.Width && point.Y >= 0 && point.Y <= Screen.Main.Height
            && ScreenSpace.TryGetLocal(Object.Rect, new(point.X, point.Y), CanvasManager.instance.uiCamera, out place);
    }
}
