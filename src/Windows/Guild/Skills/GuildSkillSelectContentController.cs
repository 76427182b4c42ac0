/*
 * Lists a guild's active or passive skills, shows the details of the chosen one, and lets the
 * guild's leadership learn or use it. SetData must come first, as it supplies the data controller
 * that the other methods read. UpdateSkillContent rebuilds the rows and passes the chosen one to
 * SetDetail, which fills the detail area and gives the two buttons their tasks. After a use or a
 * purchase, ReturnSkillContent loads the data again and restarts this path, while OnUpdate
 * refreshes the chosen skill in between.
 */
using System.Collections;
using static GuildSkillElement;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists the skills of the guild. Master and deputies can learn or use the chosen one.</summary>
public sealed class GuildSkillSelectContentController : FrameContentViewControllerAbstract
{
    const int SecondsOfHour = 3600, SecondsOfMinute = 60;

    GuildDataController dataController = null!;
    /// <summary>
    /// Null means no choice yet, which makes UpdateSkillContent take the first skill and keeps
    /// OnUpdate idle.
    /// </summary>
    GuildSkillElement? currentElement;
    /// <summary>
    /// Row of the chosen skill. Rebuilding the list discards rows, so OnUpdate checks that it still
    /// exists.
    /// </summary>
    GuildSkillBar? currentBar;
    /// <summary>
    /// Value of Clock.Now from which OnUpdate refreshes again; SetDetail moves it one minute ahead.
    /// </summary>
    double nextLook;
    bool isActiveSkill;

    GuildSkillContentView View => Get<GuildSkillContentView>()!;

    bool IsLeading => dataController.IsLeading;

    public void SetData(GuildDataController data)
    {
        dataController = data;
        // Opens the passive tab if there are no active skills, so that the page does not start
        // with an empty list.
        isActiveSkill = data.AllActiveSkillElements.Count > 0;
        // Both toggles are set silently and before the listener is added, so the list is built
        // just once, by the call at the end.
        View.activeToggle.SetSilently(isActiveSkill);
        View.passiveToggle.SetSilently(!isActiveSkill);
        View.activeToggle.OnValueChanged.Add(isOn =>
        {
            isActiveSkill = isOn;
            // A choice from the other tab has no place here, so the first skill of the new list is
            // taken.
            currentElement = null;
            UpdateSkillContent();
        });
        UpdateSkillContent();
    }

    // Updates the remaining time of the chosen skill, which is shown in minutes. When the time is over, the skill can be used again.
    protected override void OnUpdate()
    {
        if (Clock.Now < nextLook || taskBlockGroup.isBlocking || currentElement is not { } skill || !currentBar.Exists())
            return;
        // SetDetail fills only the detail area and the buttons, so the row needs its own update.
        // SetDetail also moves nextLook, which limits this to once a minute.
        currentBar.SetSkillInfo(skill, IsLearned(skill), Need(skill));
        SetDetail(currentBar, skill);
    }

    /// <summary>Lists the active or the passive skills. The chosen skill stays chosen, even if it has reached its next level.</summary>
    public void UpdateSkillContent()
    {
        View.currentGPLabel.Value = GuildUtil.GetOwnedGPText(dataController.Info.deliveryPoint);
        View.ResetBarList();
        var skills = isActiveSkill ? dataController.AllActiveSkillElements : dataController.AllPassiveSkillElements;
        // Keeps the order of the skills, so that bars and skills share their indexes.
        var bars = skills.ConvertAll(CreateBar);
        // Compares the kind and not the element, because another level is another element. Without
        // a match FindIndex gives -1, which Max turns into 0, the first row.
        var chosen = Math.Max(skills.FindIndex(skill => skill.effect_kind == currentElement?.effect_kind), 0);
        View.skillDetail.Object.Active = skills.Count > 0;
        // Clears what the previous skill left behind, which would otherwise remain beside an empty
        // list. SetDetail fills it again if there is a skill.
        View.descriptionLabel.Value = "";
        View.leftButton.Object.Active = false;
        View.rightButton.Object.Active = false;
        if (skills.Count > 0)
            SetDetail(bars[chosen], skills[chosen]);
    }

    GuildSkillBar CreateBar(GuildSkillElement skill)
    {
        var bar = View.CreateBar();
        bar.SetSkillInfo(skill, IsLearned(skill), Need(skill));
        bar.button!.OnClick.Add(() => SetDetail(bar, skill));
        // SetDetail expects this component on the row, so it has to be added before the row is
        // chosen.
        bar.button.GetOrAddComponent<PressedByFocus>();
        return bar;
    }

    bool IsLearned(GuildSkillElement skill) => dataController.LearnSkillElements.Contains(skill);

    /// <summary>
    /// Without a match, Array.Find gives the default value. Its time lies far in the past and its
    /// member count is 0, so the skill counts as not running.
    /// </summary>
    GuildSkillInfo Running(GuildSkillElement skill) => Array.Find(dataController.ActiveSkills, running => running.skill_no == skill.skill_no);

    /// <summary>
    /// Zero or negative once the effect is over. The end time is compared with UTC, so the player's
    /// time zone has no influence.
    /// </summary>
    TimeSpan RestOf(GuildSkillElement skill) => Running(skill).enable_time - Clock.LocalTime.UtcDateTime;

    /// <summary>Text with the remaining time of an active skill, or with the price of its next level.</summary>
    string Need(GuildSkillElement skill)
    {
        // Fractions of a minute are cut off: 90.5 minutes give 90, and the last 30 seconds give 0
        // while the skill still counts as running.
        var rest = RestOf(skill);
        if (rest > TimeSpan.Zero)
            return GuildSkillUtil.GetRemainTimeText((int)rest.TotalMinutes);
        return Offered(skill) is { } next
            ? GetStringTable(GuildRoomCreateUI8, NeedText.Mark($"{next.cost_point:#,0}", dataController.Info.deliveryPoint >= next.cost_point))
            : "";
    }

    /// <summary>
    /// Level of the skill that the guild can learn next; null after the last one, or if the guild's own level is too low.
    /// </summary>
    GuildSkillElement? Offered(GuildSkillElement skill)
    {
        // A skill learned at level 3 leads to level 4, whereas an unlearned skill is itself the
        // next one to learn.
        var next = IsLearned(skill) ? GlobalResources.instance.guildSkillData.Find(skill.effect_kind, skill.effect_level + 1) : skill;
        // A comparison with null is false, so a missing next level ends in null just like a guild
        // level that is too low.
        return dataController.Info.lv >= next?.learn_guild_lv ? next : null;
    }

    /// <summary>
    /// Called on a click, after a rebuild and by the minute refresh, so it has to set the whole
    /// detail area and both buttons each time.
    /// </summary>
    void SetDetail(GuildSkillBar sender, GuildSkillElement skill)
    {
        currentElement = skill;
        currentBar = sender;
        nextLook = Clock.Now + SecondsOfMinute;
        foreach (var bar in View.skillListArea.Content!.Object.Children)
            SelectBar.Select(bar, bar == sender.Object);
        var isLearned = IsLearned(skill);
        var points = dataController.Info.deliveryPoint;
        var offered = Offered(skill);
        // The description and the cost use the same count, so that the text agrees with the price
        // that is checked.
        var count = CountFor(skill);
        View.skillDetail.SetSkillInfo(skill, isLearned, Need(skill));
        View.descriptionLabel.Value = GuildSkillUtil.IsNewVersion(skill)
            ? GuildSkillUtil.GetDescriptionOfUsedSkill(skill, count, dataController.Info.lv, points, isLearned)
            : GuildSkillUtil.GetDescriptionOfOldType(skill, dataController.Info.lv, points, dataController.LoginMemberCount(), isLearned);
        if (isLearned && skill.skill_type == SkillType.Passive && offered is not null)
            View.descriptionLabel.Value += $"\n\n{GetStringTable(GuildSkillDetailUI6, offered.skill_description)}";
        var cost = GuildSkillUtil.IsNewVersion(skill) ? GuildSkillUtil.GetSkillUseDP(skill, count) : skill.use_cost_point;
        // Hidden for passive skills, which cannot be used. While the effect still runs, the button
        // is shown but disabled.
        Offer(View.leftButton, IsLeading && isLearned && skill.skill_type == SkillType.Active, points >= cost && RestOf(skill) <= TimeSpan.Zero, () => UseSkill(skill));
        View.leftButtonLabel.Value = GetStringTable(ItemDetailUI2);
        // Follows the button that applies: a learned passive skill can only be raised on the
        // right, while using and first learning are on the left.
        sender.button!.Get<PressedByFocus>()!.next = isLearned && skill.skill_type == SkillType.Passive ? View.rightButton : View.leftButton;
        if (isLearned)
        {
            // If offered is null, the button is hidden and the comparison with its price is false,
            // so the task does not run with a null skill.
            Offer(View.rightButton, IsLeading && offered is not null, points >= offered?.cost_point, () => LearnTask(offered!));
            return;
        }
        View.rightButton.Object.Active = false;
        // Replaces the offer made above: an unlearned skill has nothing to use, so the left button
        // teaches it instead.
        Offer(View.leftButton, IsLeading && offered is not null, points >= offered?.cost_point, () => LearnTask(skill));
        View.leftButtonLabel.Value = GetStringTable(GuildSkillDetailUI2);
    }

    /// <summary>Number of members that counts for the skill: the number when the skill was used, or else the current number.</summary>
    int CountFor(GuildSkillElement skill) => Running(skill).member_cnt is > 0 and var counted ? counted
        : GuildSkillUtil.IsLoginNumUseSkill(skill) ? dataController.LoginMemberCount() : dataController.MemberCount();

    void Offer(Button button, bool isShown, bool isEnough, Func<IEnumerator> task)
    {
        button.Object.Active = isShown;
        button.Interactable = isEnough;
        // The same buttons are offered again for each choice and refresh. Without clearing, one
        // click would also start the tasks of earlier skills.
        button.OnClick.Clear();
        button.OnClick.Add(() =>
        {
            StartTask(taskBlockGroup.Alone(task));
        });
    }

    IEnumerator UseSkill(GuildSkillElement skill)
    {
        var hours = GuildSkillUtil.GetGuildSkillEnableTimeList();
        // In hours. It stays 0 if there are no durations to choose from, and the request is then
        // sent with 0 seconds.
        var chosen = 0;
        if (hours.Count > 0)
        {
            // With durations of 1 and 3 hours, confirming index 1 gives 3, which is sent as 10800
            // seconds. Declining gives 0 and ends the task without a request.
            yield return SelectValueDialog.Create((index, isYes) => chosen = isYes ? hours[index] : 0, GetStringTable(GuildSkillMenuUI5, skill.skill_name),
                GetStringTable(GuildSkillMenuUI22), GuildSkillUtil.ConvertToTimeText(hours));
            if (chosen == 0)
                yield break;
        }
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GuildSkillUseStart(answer => result = answer, skill.skill_no, chosen * SecondsOfHour));
        // After a refusal for a low amount, the data are loaded first, so that WhyNotUsed compares
        // the current number of members online with the required one.
        if (result == GAMEAPIRESULT_OK)
            UISoundManager.PlaySound(UISoundManager.SoundType.SatusUp);
        else if (result == GAMEAPIRESULT_TOO_LOW_AMOUNT)
            yield return CommonUtilBase.WhileConnecting(dataController.Load());
        yield return OkDialog.Create(null, GetStringTable(result == GAMEAPIRESULT_OK ? GuildSkillMenuUI5 : GuildSkillMenuUI7, skill.skill_name),
            GuildRefusal.Text(result, result == GAMEAPIRESULT_OK ? GetStringTable(GuildSkillMenuUI6, skill.skill_name) : WhyNotUsed(skill, result)));
        yield return ReturnSkillContent();
    }

    /// <summary>Text for a refused use. If too few members are online, it names the number that the skill requires.</summary>
    string WhyNotUsed(GuildSkillElement skill, ServerApiResult result) =>
        result == GAMEAPIRESULT_TOO_LOW_AMOUNT && dataController.LoginMemberCount() < skill.available_loguin_num
            ? string.Format(GuildSkillNeedsMembers, skill.available_loguin_num)
            : GetStringTable(GuildSkillMenuUI9, skill.skill_name);

    /// <summary>
    /// Serves the first level and later ones alike, since the given element already stands for the
    /// level to learn.
    /// </summary>
    IEnumerator LearnTask(GuildSkillElement skill)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.LerningGuildSkillStart(answer => result = answer, skill.skill_no));
        if (result == GAMEAPIRESULT_OK)
            UISoundManager.PlaySound(UISoundManager.SoundType.SkillLearn);
        yield return OkDialog.Create(null, GetStringTable(GuildSkillDetailUI5),
            GuildRefusal.Text(result, GetStringTable(result == GAMEAPIRESULT_OK ? GuildSkillDetailUI10 : GuildSkillDetailUI11, skill.skill_name)));
        // Runs after a refusal too, as the points or skills shown may be out of date.
        yield return ReturnSkillContent();
    }

    IEnumerator ReturnSkillContent()
    {
        yield return CommonUtilBase.WhileConnecting(dataController.Load());
        // Has to follow the loading. It also replaces currentBar with a new row, to which the
        // focus is then led.
        UpdateSkillContent();
        // The pressed button may offer something else now, such as the next level.
        CanvasManager.instance.LeadTo(currentBar?.button);
    }
}
