using System.Collections;
using System.Globalization;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets the leader of a party start the search for members, or see and end the current one.</summary>
public sealed class PartyCreateContentViewWrapper : Component
{
    PartyCreateContentView view = null!;
    PartyAcceptInfo acceptInfo;
    Action<PartyAcceptInfo>? okButtonEvent;
    int maxCombatPower, lowerCombatPowerLimit;

    /// <summary>Prepares the page for a new search. The callback receives the conditions.</summary>
    public void CreateMode(Action<PartyAcceptInfo> okButtonEvent)
    {
        this.okButtonEvent = okButtonEvent;
        view.ChangeSelectableEnabled(true);
        view.okButtonText.Value = GetStringTable(PartyCreateUI11);
        StartTask(GetDefaultInfoTask());
    }

    /// <summary>Shows the current search. The callback ends it.</summary>
    public void CancelMode(Action okButtonEvent, PartyAcceptInfo info)
    {
        this.okButtonEvent = _ => okButtonEvent();
        view.ChangeSelectableEnabled(false);
        view.okButtonText.Value = GetStringTable(PartyCreateUI12);
        SetInfo(info);
    }

    /// <summary>
    /// Highest minimum power that can be required of new members: the player's own power, rounded to thousands, plus a tenth.
    /// </summary>
    public static int GetMaxCombatPower(int combatPower)
    {
        if (combatPower >= 1000)
            combatPower = (int)MathF.Round(MathF.Round(combatPower / 1000f) * 1000);
        return (int)MathF.Round(combatPower * 1.1f);
    }

    protected override void OnCreate()
    {
        view = Get<PartyCreateContentView>()!;
        view.okButton.OnClick.Add(() => okButtonEvent?.Invoke(acceptInfo));
        view.commentInputField.OnEndEdit.Add(text =>
        {
            acceptInfo.comment = CommonUtilBase.ReplaceUserInputText(text, permitNewLine: false);
            view.commentInputField.SetSilently(acceptInfo.comment);
        });
        view.passwordInputField.OnEndEdit.Add(text => acceptInfo.password = text);
        view.amountInput.onValueChangedEvent.Add(amount => acceptInfo.amount = amount);
        view.minCombatPowerInputField.OnEndEdit.Add(text =>
        {
            if (Number(text) is { } power)
                acceptInfo.min_fighting_power = Math.Min(Math.Max(power, 1), Math.Max(lowerCombatPowerLimit, 1));
            acceptInfo.max_fighting_power = Math.Max(acceptInfo.max_fighting_power, acceptInfo.min_fighting_power);
            view.SetInfo(acceptInfo);
        });
        view.maxCombatPowerInputField.OnEndEdit.Add(text =>
        {
            if (Number(text) is { } power)
                acceptInfo.max_fighting_power = Math.Max(Math.Min(power, maxCombatPower), acceptInfo.min_fighting_power);
            view.SetInfo(acceptInfo);
        });
    }

    void SetInfo(PartyAcceptInfo info)
    {
        acceptInfo = info;
        view.SetInfo(info);
    }

    // The player's power may have changed, so it is loaded again.
    IEnumerator GetDefaultInfoTask()
    {
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(PlayerController.inst.playerStatus.UpdateStatus));
        lowerCombatPowerLimit = GetMaxCombatPower(PlayerController.inst.playerStatus.Inspection);
        maxCombatPower = GameConstants.maxLimitConbatPower;
        SetInfo(new()
        {
            comment = GetStringTable(PartyCreateUI8), amount = Math.Max(GlobalResources.instance.constData.partyMaxMember - 1, 1), password = "",
            min_fighting_power = 1, max_fighting_power = maxCombatPower,
        });
    }

    static int? Number(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
}
