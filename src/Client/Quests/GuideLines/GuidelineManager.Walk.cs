using System.Collections;
using static GuideLineElement.TargetType;

// Finds the first incomplete step of each chapter of the guide line (the game's directions for players).
public sealed partial class GuidelineManager
{
    /// <summary>Changes to the main screen, such as which buttons are visible, that result from the steps passed so far.</summary>
    public struct ProgressResult()
    {
        public int? mainMenuMask, shopMenuMask;

        /// <summary>For each page of the submenu, a bit mask of its visible buttons; null if the page does not change.</summary>
        public readonly int?[] subMenuMask = new int?[4];
        public GuideLineElement? informFocus, informText;
    }

    /// <param name="isFlash">Whether all chapters restart at their first step, as after a change of maps.</param>
    public void UpdateGuideLine(bool isFlash)
    {
        if (isFlash)
            ResetActiveGroup();
        SetupGroup(isFlash);
        ProgressResult active = new();
        foreach (var group in _groupList)
        {
            if (group.isNeedFlash)
                group.Flash();
            var result = ProgressGroup(group);
            if (group == activeGroup)
                active = result;
            else
                ApplyMenuVisible(result);
        }
        UpdateGuideLineObject(leadingGuideLine);
        UpdateMissionPanel(leadingGuideLine);
        ApplyMenuVisible(active);
        if (active.informText is { } step && step == processingGuideLine)
            GameSystem.inst.StartTask(CreateInformText(step.missionDescText));
    }

    public void UpdateGuideLineObject(GuideLineElement? step)
    {
        lineObject.Init(step, SceneManager.inst.uiConfig.dispGuideLine);
        lineObject.SetActive(isVisible);
    }

    public void UpdateMissionPanel(GuideLineElement? step) => onMissionUpdate.Raise(step);

    public ProgressResult ProgressGroup(GuideLineGroup group)
    {
        var result = new ProgressResult();
        var step = group.processingGuideLine ?? group.GetNextElement();
        while (step is not null)
        {
            var id = step.targetInfo.id;
            switch (step.targetInfo.type)
            {
                case VisibleMainButton:
                    result.mainMenuMask = Digits(id, 3, 2, 1, 0);
                    break;
                case VisibleSubButton:
                    if (id / 100000000 % 10 is >= 1 and <= 4 and var page)
                        result.subMenuMask[page - 1] = Digits(id, 0, 1, 2, 3, 4, 5, 6, 7);
                    break;
                case VisibleShopButton:
                    result.shopMenuMask = Digits(id, 4, 5, 6, 7);
                    break;
                case InformMainButton or InformSubButton or InformShopButton or InformAutoGuide:
                    step = group.GetNextElement();
                    result.informFocus = step;
                    continue;
                case InformText:
                    step = group.GetNextElement();
                    result.informText = step;
                    continue;
                default:
                    if (!CheckSkip(step) && !CheckConditionClear(step))
                    {
                        group.processingGuideLine = step;
                        return result;
                    }
                    break;
            }
            step = group.GetNextElement();
        }
        group.processingGuideLine = null;
        return result;
    }

    /// <summary>
    /// Converts the decimal digits of a number to a bit mask. Each digit other than 0 sets the corresponding bit, beginning with the last
    /// digit.
    /// </summary>
    static int Digits(int number, params ReadOnlySpan<int> bits)
    {
        var mask = 0;
        foreach (var bit in bits)
        {
            mask |= number % 10 != 0 ? 1 << bit : 0;
            number /= 10;
        }
        return mask;
    }

    static void ApplyMenuVisible(in ProgressResult result)
    {
        if (UIManager.inst is not { mainUI: { } screen })
            return;
        if (result.mainMenuMask is { } main)
            screen.SetMainMenuVisible((byte)main);
        for (var page = 0; page < result.subMenuMask.Length; page++)
        {
            if (result.subMenuMask[page] is { } sub)
                screen.SetSubMenuVisible(page, sub);
        }
        if (result.shopMenuMask is { } shop)
            screen.SetShopMenuVisible(shop);
    }

    static IEnumerator CreateInformText(string text)
    {
        yield return new Until(() => UIManager.MainUIVisible);
        InformTextWindow.ShowText(text);
    }
}
