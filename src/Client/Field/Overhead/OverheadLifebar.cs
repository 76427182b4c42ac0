/*
 * Shows a character's hit points on one or two gauges and switches its name texts on and off. The
 * owning panel sets parentCtrl first, because the team colour and hit point rate are read from it
 * whenever InitDisplay or UpdateDisplay runs. Whether gauge2 is bound decides the mode: a single
 * bar takes its colour from the team, a double bar from the remaining hit points.
 */
namespace OverheadPanel;

/// <summary>Name and hit point bar above a character. Large monsters have two bars, one above the other.</summary>
public sealed partial class OverheadLifebar : Component
{
    public static readonly Color AllyLifebarColor = Color.Rgb(0x3FC1B5), EnemyLifebarColor = Color.Rgb(0xEE5A4B);

    public static readonly Color MultibarColor0to25per = Color.Rgb(0xEE5A4B), MultibarColor25to50per = Color.Rgb(0xF0943C),
        MultibarColor50to75per = Color.Rgb(0xF5C04A), MultibarColor75to100per = Color.Rgb(0x8CCB5E);

    [Bound] Image gauge1 = null!;
    [Bound] Image? gauge2;
    [Bound] Text? nameLabel, guildLabel, soloRankingTrophyLabel;

    public FieldPlayerController? parentCtrl { get; set; }

    /// <summary>UI group with the hit point bars and their border.</summary>
    public GroupState gauge => gauge1.Object.Parent!.GroupState;
    public Vector2 gaugeSize => gauge1.Object.Parent!.Rect.Size;

    /// <summary>Redraws the name and the hit point bar, even if nothing has changed.</summary>
    public void InitDisplay(bool dispLifebar, bool dispNameLabel)
    {
        nameType = NameSettingType.None;
        UpdateDisplay(dispLifebar, dispNameLabel);
    }

    public void UpdateDisplay(bool dispLifebar, bool dispNameLabel)
    {
        if (dispNameLabel)
            UpdateName();
        if (dispLifebar)
        {
            LifeBarColorChange();
            UpdateHpRate();
        }
        nameLabel?.Object.Active = dispNameLabel;
        guildLabel?.Object.Active = dispNameLabel && guildLabel.Value.Length > 0;
        soloRankingTrophyLabel?.Object.Active = dispNameLabel && soloRankingTrophyLabel.Value.Length > 0;
        gauge1.Object.Parent!.Active = dispLifebar;
    }

    public void ResetDisplay()
    {
        parentCtrl = null;
        nameType = NameSettingType.None;
        nameLabel?.Value = "";
        guildLabel?.Value = "";
        soloRankingTrophyLabel?.Value = "";
    }

    /// <summary>
    /// The character's rate is a percentage, so 50 becomes 0.5. Without a character the bar is
    /// empty.
    /// </summary>
    public void UpdateHpRate() => SetHpRate((parentCtrl?.stHpRate ?? 0) * 0.01f);

    public void SetHpRate(float rate)
    {
        rate = Math.Clamp(rate, 0, 1);
        if (gauge2 is null)
        {
            gauge1.FillAmount = rate;
            return;
        }
        // Each gauge stands for half of the hit points, and gauge2 drains first. A rate of 0.6
        // gives a full gauge1 and gauge2 at 0.2; a rate of 0.3 gives gauge1 at 0.6 and an empty
        // gauge2.
        var isUpper = rate > 0.5f;
        gauge1.FillAmount = isUpper ? 1 : rate * 2;
        gauge2.FillAmount = isUpper ? (rate - 0.5f) * 2 : 0;
        // A rate exactly on a threshold takes the lower colour, so 0.25 still counts as 0 to 25
        // percent.
        gauge1.Color = rate > 0.25f ? MultibarColor25to50per : MultibarColor0to25per;
        gauge2.Color = rate > 0.75f ? MultibarColor75to100per : MultibarColor50to75per;
    }

    public void LifeBarColorChange() =>
        SetLifebarColor(parentCtrl?.teamType == PlayerController.inst.teamType ? AllyLifebarColor : EnemyLifebarColor);

    /// <summary>
    /// Has no effect on double bars, whose colours SetHpRate chooses; a team colour would overwrite
    /// them.
    /// </summary>
    public void SetLifebarColor(Color color)
    {
        if (gauge2 is null)
            gauge1.Color = color;
    }

    public void SetNameAlpha(float alpha)
    {
        nameLabel?.Color = nameLabel.Color with { A = alpha };
        guildLabel?.Color = guildLabel.Color with { A = alpha };
    }
}
