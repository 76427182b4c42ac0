/*
 * Fills the page of guardians from the shared GuildGuardianData and sends the requests that change
 * a guardian. SetData must come before the other steps, because they read the data it stores. A
 * click passes through OnClick, which checks the choice and the role; an action then runs as a
 * coroutine that asks the player, sends the request, shows the answer and ends in UpdateTask.
 * UpdateTask reloads the data and calls ReDisplay, which refills the list and lets it choose a row
 * again.
 */
using System.Collections;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>Shows the guardians of a guild. Master and deputies can raise a guardian's level, appoint it or release it.</summary>
public sealed class GuildGuardianCageContentViewController : FrameContentViewControllerAbstract
{
    GuildGuardianCageContentView view = null!;
    GuildGuardianData data = null!;
    GuildGuardianChoices<GuildChoiceBar> bars = null!;
    /// <summary>
    /// Set by the row callback in ReDisplay. It stays null when the list has no rows, and then the
    /// action buttons do nothing.
    /// </summary>
    GuildGuardianBreedingData? chosen;

    public void SetData(GuildGuardianData data)
    {
        this.data = data;
        // A change of the points redraws just the label, so the list and the choice stay as they
        // are.
        Follow(GuildDataController.onPointsChanged, points =>
        {
            data.TakePoints(points);
            ShowPoints();
        });
        ReDisplay();
    }

    public IEnumerator UpdateTask()
    {
        // The reload builds new objects for the guardians, so the rows must be filled again or
        // they would pass on old ones.
        yield return CommonUtilBase.WhileConnecting(data.UpdateTask());
        ReDisplay();
    }

    protected override void OnCreate()
    {
        view = Get<GuildGuardianCageContentView>()!;
        bars = new(view.cageScrollView, GuildChoiceBar.templatePath, bar => bar.toggle, view.levelUpButton);
        OnClick(view.levelUpButton, LevelUp);
        OnClick(view.statusUpButton, StatusUp);
        OnClick(view.appointmentButton, guardian => Run(() => AppointmentTask(guardian)));
        OnClick(view.deleteButton, guardian => Run(() => DeleteTask(guardian)));
    }

    /// <summary>
    /// The guardian is taken at the time of the click and handed on as a value of its own. A later
    /// ReDisplay, which clears the field, therefore does not change which guardian a running action
    /// works on.
    /// </summary>
    void OnClick(Button button, Action<GuildGuardianBreedingData> action) => button.OnClick.Add(() =>
    {
        if (chosen is { } guardian && data.isMasterOrSubMaster)
            action(guardian);
    });

    // Starts a coroutine, unless another one is still running.
    void Run(Func<IEnumerator> task)
    {
        StartTask(taskBlockGroup.Alone(task));
    }

    void ReDisplay()
    {
        view.cageCountText.Value = GetStringTable(GuildGuardianUI36, data.guardianNum, data.cageNum);
        ShowPoints();
        // Both roots go by the count of all loaded guardians, while the list below leaves out
        // those without a monster element.
        view.guardianRoot.Active = data.guardianNum > 0;
        view.nonGuardianRoot.Active = data.guardianNum == 0;
        UIUtil.Valid(view.buttonRootObj, data.isMasterOrSubMaster);
        view.memberText.Object.Active = !data.isMasterOrSubMaster;
        // Forgets the object from the earlier load. The list sets it again when it turns on a row.
        chosen = null;
        // The filter is what lets the fill callback use monsterElement without a null test. The
        // uid serves as key because it stays the same over a reload, while the objects do not.
        bars.Show(data.breedingDataList.FindAll(guardian => guardian.monsterElement is not null), guardian => guardian.guardianData.uid, (bar, guardian) =>
        {
            var line = guardian.guardianData.taking_state != 0 ? GetStringTable(GuildGuardianUI57) : "";
            bar.Show($"{guardian.name} Lv{guardian.currentLevelsElement.level}", line, Sprites.Atlas("icons"), $"guardian-{guardian.monsterElement!.msh_name}");
        }, guardian =>
        {
            chosen = guardian;
            view.previewView.SetData(guardian, data.buff);
            // A guardian can be appointed only at taking_state 0, the same test that leaves the
            // second line of its row empty.
            view.appointmentButton.Interactable = guardian.guardianData.taking_state == 0;
        });
    }

    void ShowPoints() => view.gpText.Value = $"{GetStringTable(GuildGuardianUI48)}{data.gp:#,0}";

    // Actions for a guardian: raising its level, spending status points, appointing and releasing it.

    void LevelUp(GuildGuardianBreedingData guardian)
    {
        // The popup gets the points as a plain number, so points that change while it is open do
        // not alter its limit.
        var popup = GuildGuardianLevelUpPopupView.Create(guardian, data.gp);
        popup.onSubmitButton = count => Run(() => LevelUpTask(popup, guardian, count));
    }

    void StatusUp(GuildGuardianBreedingData guardian)
    {
        var popup = GuildGuardianStatusUpPopupView.Create(guardian);
        // Opening the popup does not go through Run, only confirming it does.
        popup.onSubmitButton = points => Run(() => StatusUpTask(popup, points));
    }

    /// <summary>Raises a guardian one level at a time, and stops at the first failure.</summary>
    IEnumerator LevelUpTask(GuildGuardianPopupView popup, GuildGuardianBreedingData guardian, int count)
    {
        var isMeant = false;
        // Stays false unless the dialog reports a yes, so a dialog that ends without an answer
        // changes nothing.
        yield return Confirm(yes => isMeant = yes, GetStringTable(Common_Confirm_Title),
            GetStringTable(GuildGuardianUI43, guardian.name, count, $"{guardian.GetNeedGP(count):#,0}"));
        if (!isMeant)
            yield break;
        // Raise writes to both variables. After it ends they hold the last answer and the number
        // of levels that went through.
        var result = GAMEAPIRESULT_OK;
        var levels = 0;
        yield return CommonUtilBase.WhileConnecting(Raise());
        if (levels > 0)
            SoundManager.AddWorkSound($"Sound/monster/{guardian.monsterElement?.msh_name}_voice");
        // The guardian object dates from before the requests, so the new level is worked out here.
        // From level 3 with 5 levels wanted and the third request refused, levels is 2: the
        // message names the refusal and the levels 3 and 5.
        var level = guardian.currentLevelsElement.level;
        var message = $"{GuildGuardianRefusal.GetText(result, GuildGuardianUI60)}\n\n"
            + $"{GetStringTable(GuildGuardianUI61)} {level} {GetStringTable(GuildGuardianUI62)} {level + levels}";
        yield return OkDialog.Create(null, GetStringTable(GuildGuardianUI33), message);
        // Closes after a refusal as well, because levels raised before it have already made the
        // popup's numbers out of date.
        popup.Close();
        yield return UpdateTask();

        IEnumerator Raise()
        {
            while (levels < count)
            {
                // Reset before each request, so that one which ends without an answer counts as
                // failed and does not keep the OK of the round before.
                result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.GuildGuardianLvUp(answer => result = answer, guardian.guardianData.uid);
                if (result != GAMEAPIRESULT_OK)
                    yield break;
                levels++;
            }
        }
    }

    /// <summary>Spends status points on a guardian.</summary>
    /// <param name="popup">Dialog with the status points, which stays open if the server refuses.</param>
    /// <param name="wish">The guardian's data with the status points that it should have.</param>
    IEnumerator StatusUpTask(GuildGuardianPopupView popup, GuardianData wish)
    {
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        // Lets the server check the wish before the player is asked. A refusal ends the task here
        // with the popup still open, so the numbers can be changed and sent again.
        yield return CommonUtilBase.WhileConnecting(CommonApi.GuildGuardianStUpConfirm((answer, _) => result = answer, wish.uid, wish.mhp, wish.atk,
            wish.matk, wish.def, wish.mdef, wish.cri));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Create(null, GetStringTable(GuildGuardianUI34), GuildGuardianRefusal.GetText(result, GuildGuardianUI41));
            yield break;
        }
        yield return Confirm(yes => isMeant = yes, GetStringTable(Common_Confirm_Title), GetStringTable(GuildGuardianUI63)).ForGood();
        if (!isMeant)
            yield break;
        yield return Send(GetStringTable(GuildGuardianUI34), GetStringTable(GuildGuardianUI41),
            answer => CommonApi.GuildGuardianStUp(answer, wish.uid, wish.mhp, wish.atk, wish.matk, wish.def, wish.mdef, wish.cri));
        // Reached whatever the server answered to the second request, since Send has already shown
        // the result and reloaded the page.
        popup.Close();
    }

    IEnumerator AppointmentTask(GuildGuardianBreedingData guardian)
    {
        var isMeant = false;
        yield return Confirm(yes => isMeant = yes, GetStringTable(GuildGuardianUI12), GetStringTable(GuildGuardianUI29, guardian.name));
        if (isMeant)
            yield return Send(GetStringTable(GuildGuardianUI12), GetStringTable(GuildGuardianUI30, guardian.name),
                answer => CommonApi.GuildGuardianChange(answer, guardian.guardianData.uid));
    }

    /// <summary>
    /// If the released guardian is missing from the reloaded list, the list falls back to its first
    /// row.
    /// </summary>
    IEnumerator DeleteTask(GuildGuardianBreedingData guardian)
    {
        var isMeant = false;
        yield return Confirm(yes => isMeant = yes, GetStringTable(GuildGuardianUI13), GetStringTable(GuildGuardianUI31, guardian.name)).ForGood();
        if (isMeant)
            yield return Send(GetStringTable(GuildGuardianUI13), GetStringTable(GuildGuardianUI32, guardian.name),
                answer => CommonApi.GuildGuardianRelease(answer, guardian.guardianData.uid));
    }

    /// <summary>Sends a request to the server, shows the result and refreshes the page.</summary>
    IEnumerator Send(string title, string success, Func<Action<ServerApiResult>, TaskHandle> request)
    {
        // Counts as failed until the callback says otherwise, so a request without an answer never
        // shows the success text.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(request(answer => result = answer));
        yield return OkDialog.Create(null, title, result == GAMEAPIRESULT_OK ? success : GuildGuardianRefusal.GetText(result));
        // Reloads after a refusal too, since the page may have been showing an outdated state.
        yield return UpdateTask();
    }

    static YesNoDialog Confirm(Action<bool> answer, string title, string message) => YesNoDialog.Create(answer, title, message, BackgroundType.Tint);
}
