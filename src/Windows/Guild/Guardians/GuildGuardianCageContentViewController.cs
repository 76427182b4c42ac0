using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows the guardians of a guild. Its master and deputies raise them, appoint one, or let one go.</summary>
public sealed partial class GuildGuardianCageContentViewController : FrameContentViewControllerAbstract
{
    GuildGuardianCageContentView view = null!;
    GuildGuardianData data = null!;
    GuildGuardianChoices<GuildChoiceBar> bars = null!;
    GuildGuardianBreedingData? chosen;

    public void SetData(GuildGuardianData data)
    {
        this.data = data;
        ReDisplay();
    }

    public IEnumerator UpdateTask()
    {
        yield return CommonUtilBase.WhileConnecting(data.UpdateTask());
        ReDisplay();
    }

    protected override void OnCreate()
    {
        view = Get<GuildGuardianCageContentView>()!;
        bars = new(view.cageScrollView, GuildChoiceBar.templatePath, bar => bar.toggle);
        OnClick(view.levelUpButton, LevelUp);
        OnClick(view.statusUpButton, StatusUp);
        OnClick(view.appointmentButton, guardian => Run(() => AppointmentTask(guardian)));
        OnClick(view.deleteButton, guardian => Run(() => DeleteTask(guardian)));
    }

    void OnClick(Button button, Action<GuildGuardianBreedingData> action) => button.OnClick.Add(() =>
    {
        if (chosen is { } guardian && data.isMasterOrSubMaster)
            action(guardian);
    });

    // A second click does nothing more.
    void Run(Func<IEnumerator> task)
    {
        if (!taskBlockGroup.isBlocking)
            StartTask(taskBlockGroup.Blocking(nameof(Run), task));
    }

    void ReDisplay()
    {
        view.cageCountText.Value = GetStringTable(GuildGuardianUI36, data.guardianNum, data.cageNum);
        view.gpText.Value = $"{GetStringTable(GuildGuardianUI48)}{data.gp:#,0}";
        (view.guardianRoot.Active, view.nonGuardianRoot.Active) = (data.guardianNum > 0, data.guardianNum == 0);
        UIUtil.Valid(view.buttonRootObj, data.isMasterOrSubMaster);
        view.memberText.Object.Active = !data.isMasterOrSubMaster;
        chosen = null;
        bars.Show(data.breedingDataList.FindAll(guardian => guardian.monsterElement is not null), guardian => guardian.guardianData.uid, (bar, guardian) =>
        {
            var line = guardian.guardianData.taking_state != 0 ? GetStringTable(GuildGuardianUI57) : "";
            bar.Show($"{guardian.name} Lv {guardian.currentLevelsElement.level}", line, Sprites.Atlas("icons"), $"guardian-{guardian.monsterElement!.msh_name}");
        }, guardian =>
        {
            chosen = guardian;
            view.previewView.SetData(guardian, data.buff);
            view.appointmentButton.Interactable = guardian.guardianData.taking_state == 0;
        });
    }
}
