using System.Collections;
using static StringTable.TableData;
using static StringTable;

// Menu of an NPC who offers jobs: changing the job, and resetting skills or points.
public partial class JobChangeContentViewController
{
    static IEnumerator Choose(Action<NpcMenu> resultAction, NPCElement npc, JobElement job, int level, bool isReleased, bool skipMenu)
    {
        var entries = Offers(npc, job, level, isReleased);
        if (entries.Count == 0)
        {
            if (job.jobRank >= Tables.jobData.maxJobRank)
                yield return Tell(GetStringTable(FifthJobChangeMenuUI7));
            yield break;
        }
        if (entries.Count == 1 || skipMenu && entries.Exists(entry => entry.choice == NpcMenu.TotalJobChange))
        {
            resultAction(entries.Count == 1 ? entries[0].choice : NpcMenu.TotalJobChange);
            yield break;
        }
        MenuWindowBase menu = null!;
        menu = MenuWindowBase.Create(GetStringTable(JobChangeUI24), UiWindowNameEnum.JobChangeWindow, () => menu.Object.Destroy());
        try
        {
            foreach (var (choice, text) in entries)
                menu.AddButton(GetStringTable(text), () =>
                {
                    resultAction(choice);
                    menu.CallClose();
                });
            menu.maxRowCount = entries.Count;
            yield return Until.Gone(menu);
        }
        finally
        {
            menu.Object.Destroy();
        }
    }

    static List<(NpcMenu choice, TableData text)> Offers(NPCElement npc, JobElement job, int level, bool isReleased)
    {
        var constants = Tables.constData;
        var entries = new List<(NpcMenu, TableData)>();
        if (npc.eventNo == 0)
        {
            if (level <= constants.beginnerStatusResetLv)
            {
                if (!job.unableSkillReset)
                    entries.Add((NpcMenu.SkillReset, JobChangeUI22));
                entries.Add((NpcMenu.StatusReset, JobChangeUI21));
            }
            if (npc.npcType != NPCType.JobChangeRank && level <= constants.reJobChangeLv && job.jobRank <= constants.reJobChangeRank)
                entries.Add((NpcMenu.JobReChange, JobChangeUI23));
        }
        if (isReleased && job.jobRank < Tables.jobData.maxJobRank)
            entries.Add((NpcMenu.TotalJobChange, JobChangeUI3));
        return entries;
    }

    static IEnumerator StatusReset()
    {
        var isWanted = false;
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(isYes => isWanted = isYes, GetStringTable(StatusResetUI5), GetStringTable(StatusResetUI6));
        if (!isWanted)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.BeginnerStatusResetStart(answer => result = answer));
        var isDone = result == ServerApiResult.GAMEAPIRESULT_OK;
        yield return OkDialog.Tell(isDone ? StatusResetUI1 : StatusResetUI3, isDone ? StatusResetUI2 : StatusResetUI4);
    }

    static IEnumerator SkillReset()
    {
        var isWanted = false;
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(isYes => isWanted = isYes, GetStringTable(JobChangeUI14),
            $"{GetStringTable(JobChangeUI15)}\n\n<color=red>{GetStringTable(JobChangeUI16)}</color>");
        if (!isWanted)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.LerningSkillResetStart(answer => result = answer, 0));
        var isDone = result == ServerApiResult.GAMEAPIRESULT_OK;
        if (isDone)
            ShortCutManager.m_inst?.RemoveAllSkill();
        yield return OkDialog.Tell(isDone ? JobChangeUI17 : JobChangeUI19, isDone ? JobChangeUI18 : JobChangeUI20);
    }
}
