/*
 * Shows one BarData as a toggle row and passes its description to a callback when the toggle
 * changes. SetData may be called again to reuse the row for other data. From then on OnUpdate
 * advances the used times in that same BarData object, unless its time is hidden.
 */
using System.Globalization;
using static StringTable.TableData;

namespace GELM;

/// <summary>A row for a bonus. Its remaining time counts down while the window is open.</summary>
public sealed class BonusEffectBarController : Component
{
    TextSubtitleToggleBar view = null!;

    public BonusEffectContentViewController.BarData? data { get; private set; }

    public void SetData(Action<string> onClick, BonusEffectContentViewController.BarData data)
    {
        this.data = data;
        view.titleText.Value = data.name;
        view.subTitleText.Object.Active = !data.timeHide;
        ShowTime(data);
        // A reused row would otherwise also call the handler for its earlier data.
        view.toggle.OnValueChanged.Clear();
        view.toggle.OnValueChanged.Add(_ => onClick(GetDescription(data)));
    }

    public void IsOn(bool enable) => view.toggle.IsOn = enable;

    public static string GetDescription(BonusEffectContentViewController.BarData data)
    {
        var text = data.bonusEffectData.GetText();
        // Each effect line already ends with a line break, so this one leaves an empty line before
        // the skills.
        if (data.partySkills.Count > 0 && text.Length > 0)
            text += '\n';
        return text + string.Concat(data.partySkills.Select(skill => skill.fullName + "\n"));
    }

    protected override void OnCreate() => view = Get<TextSubtitleToggleBar>()!;

    protected override void OnUpdate()
    {
        if (data is null || data.timeHide)
            return;
        // Capped at the end, so that the remaining time stops at zero.
        data.timeUse = Math.Min(data.timeUse + Clock.Delta, data.timeEnd);
        data.timeAbsUse = Math.Min(data.timeAbsUse + Clock.Delta, data.timeAbsEnd);
        ShowTime(data);
    }

    void ShowTime(BonusEffectContentViewController.BarData data)
    {
        // The clock with more time left counts; an unused one gives 0. With an end of 4000 and
        // 275.4 seconds used, 3725 remain, shown as 01:02:05.
        var rest = Math.Max(data.timeAbsEnd - (int)data.timeAbsUse, data.timeEnd - (int)data.timeUse);
        view.subTitleText.Value = string.Create(CultureInfo.InvariantCulture,
            $"{StringTable.GetStringTable(MypageUI14)} {rest / 3600:D2}:{rest % 3600 / 60:D2}:{rest % 60:D2}");
    }
}
