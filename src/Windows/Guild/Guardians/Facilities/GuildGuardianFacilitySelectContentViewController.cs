/*
 * Fills the page of facilities and keeps it current. SetData stores the guild's data and calls
 * ReDisplay, which needs the view and the bars from OnCreate, so OnCreate must have run before.
 * ReDisplay recalculates the progress and lists the facilities; Choose fills the details of one
 * and remembers it for the button. The button opens the delivery window, whose onUpdate leads
 * through UpdateTask to a reload and another ReDisplay.
 */
using System.Collections;
using static GELM.GuildGuardianFacilityData;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows the progress of all facilities, and opens the window in which members give items to one.</summary>
public sealed class GuildGuardianFacilitySelectContentViewController : FrameContentViewControllerAbstract
{
    readonly GuildGuardianFacilityData facilityData = new();
    GuildGuardianFacilitySelectContentView view = null!;
    GuildGuardianData guardianData = null!;
    GuildGuardianChoices<GuildChoiceBar> bars = null!;
    /// <summary>
    /// Belongs to the last calculation. Init builds new Contents objects, so Choose has to run
    /// again after a redisplay before the delivery window gets the new experience.
    /// </summary>
    Contents? chosen;

    public void SetData(GuildGuardianData guardianData)
    {
        this.guardianData = guardianData;
        ReDisplay();
    }

    protected override void OnCreate()
    {
        view = Get<GuildGuardianFacilitySelectContentView>()!;
        bars = new(view.categoryScrollView, GuildChoiceBar.templatePath, bar => bar.toggle, view.submitButton);
        view.submitButton.OnClick.Add(() =>
        {
            if (chosen is not null)
                GuildGuardianFacilityDeliveryController.Create(chosen, frameWindowController.frameWindowNavigation).onUpdate = () => StartTask(UpdateTask());
        });
    }

    void ReDisplay()
    {
        facilityData.Init(guardianData);
        // A facility without a learned, possible or blocked level has no name to show and is left
        // out. The row callback below relies on this when it reads the name without a null check.
        var open = facilityData.contentsList.FindAll(contents =>
            (contents.nearestPossibleFacilityElement ?? contents.learnedFacilityElement ?? contents.failedElement) is not null);
        bars.Show(open, contents => (long)contents.facilityType, (bar, contents) =>
            {
                // Prefers the level being worked on. If level 3 is learned and level 4 is
                // possible, the row names level 4; if level 4 is blocked, it names level 3 at 100
                // percent. With nothing learned and level 1 blocked, it names level 1 at 0
                // percent.
                var name = (contents.nearestPossibleFacilityElement ?? contents.learnedFacilityElement ?? contents.failedElement)!.name;
                Show(bar, contents.facilityType, name, contents.percent);
            }, Choose);
    }

    void Choose(Contents contents)
    {
        chosen = contents;
        // The delivery window cannot work without a possible level, so this condition also
        // protects its index into the list.
        view.submitButton.Interactable = contents.nearestPossibleFacilityElement is not null;
        var now = contents.learnedFacilityElement;
        var next = contents.nearestPossibleFacilityElement ?? contents.failedElement;
        view.reachedRoot.Active = now is not null;
        view.nextRoot.Active = next is not null;
        view.helpRoot.Active = contents.nearestPossibleFacilityElement is not null;
        view.descriptionText.Value = now?.text ?? "";
        view.gauge.Show(contents.percent / 100.0, $"{contents.percent}%");
        view.ShowHelp(GetHelpfulThings(contents.facilityType));
        // No level is left above the learned one. The texts below keep their old values, but
        // nextRoot is already hidden.
        if (next is null)
            return;
        view.nextTitleText.Value = GetStringTable(GuildGuardianUI45, next.name);
        view.nextText.Value = next.text;
        // A possible level lacks only experience: at 750 of 1,000 the text says 250. A blocked one
        // shows its unmet conditions instead, tested with the same HasRank and HasSkill that Init
        // uses to stop the list.
        view.missingText.Value = contents.nearestPossibleFacilityElement is not null ? GetStringTable(GuildGuardianUI46, $"{next.exp_long - contents.exp:#,0}")
            : $"<color=red>{string.Join('\n', GetHindrances(next))}</color>";
    }

    /// <summary>Fills the row of a facility, with an icon for its effect.</summary>
    internal static void Show(GuildChoiceBar bar, GuildGuardianFacilityElement.eType type, string name, int percent)
    {
        // Types without a case of their own are cast to StatusType by number, so both enums must
        // agree on these values. A new facility type that matches no status needs its own case
        // here.
        var (atlas, picture) = type switch
        {
            GuildGuardianFacilityElement.eType.CAGE => ("icons", "item-pet-basket"),
            GuildGuardianFacilityElement.eType.REVIVAL_GP => ("icons", "guild-lamp"),
            _ => ("Icon", GuildGuardianStatus.GetMainSpriteAtlasName((GuildGuardianStatus.StatusType)type)),
        };
        bar.Show(name, "", Sprites.Atlas(atlas), picture, percent / 100.0);
    }

    /// <summary>
    /// Lists the most valuable items first and skips entries whose item is not in the item table.
    /// </summary>
    internal static IEnumerable<(ItemElement item, long exp)> GetHelpfulThings(GuildGuardianFacilityElement.eType type) =>
        from thing in GlobalResources.instance.guildGuardianFacilityExpData.Find(type)
        let item = GlobalResources.instance.itemData.Find(thing.item_no)
        where item is not null
        orderby thing.GetExp(type) descending
        select (item, (long)thing.GetExp(type));

    IEnumerable<string> GetHindrances(GuildGuardianFacilityElement step)
    {
        if (!HasRank(guardianData.guildInfo, step))
            yield return GetStringTable(GuildGuardianUI67, step.rank);
        if (!HasSkill(guardianData.guildInfo, step) && GlobalResources.instance.guildSkillData.Find(step.check_skill_type, step.check_skill_lv) is { } skill)
            yield return GetStringTable(GuildGuardianUI68, skill.NameWithLevel);
    }

    IEnumerator UpdateTask()
    {
        // Must finish before ReDisplay, which calculates from the same guardianData object.
        yield return CommonUtilBase.WhileConnecting(guardianData.UpdateTask());
        ReDisplay();
    }
}
