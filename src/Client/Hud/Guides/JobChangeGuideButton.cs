using System.Collections;

/// <summary>
/// Button that starts the change to the next job. It appears as soon as the character meets the requirements for that job.
/// </summary>
public sealed class JobChangeGuideButton : Component
{
    const string BlockKey = "JobChangeGuide";

    [Bound] Button _button = null!;
    [Bound] Text _buttonLabel = null!;

    /// <summary>Runs the conversation in which an NPC changes the character's job.</summary>
    public static Func<NPCElement, IEnumerator> changeJob { get; set; } = null!;

    static ConstData Constants => GlobalResources.instance.constData;

    public void SetTexts() => _buttonLabel.Value = StringTable.GetStringTable(StringTable.TableData.ShortcutIconUI20);

    public void OnClick() => GameSystem.inst.StartTask(GuideTask());

    protected override void OnCreate()
    {
        _button.OnClick.Add(OnClick);
        SetTexts();
    }

    protected override void OnStart()
    {
        Object.Active = false;
        // Checks in a separate coroutine whether to show this button, because a hidden button gets no updates and would never appear.
        CommonUtilBase.StartCoroutine(Watch());
    }

    IEnumerator Watch()
    {
        while (this.Exists())
        {
            if (SceneManager.inst.currentField is not null && !SceneManager.invalidGamePlay)
                Object.Active = PlayerController.inst is { } player && player.playerStatus.level >= Constants.firstJobChangeLevel
                    && player.jobElement is { } job && job.jobRank <= Constants.jobChangeGuidShowMaxJobRank
                    && player.playerStatus.level >= GlobalResources.instance.jobData.NextJobLevel(job);
            yield return new Seconds(1);
        }
    }

    static IEnumerator GuideTask()
    {
        if (TaskBlockGroup.Global.CheckBlock(BlockKey))
            yield break;
        using var block = TaskBlockGroup.Global.Block(BlockKey);
        if (GlobalResources.instance.npcData.Find(Constants.jobChangeRecommendNpcNo) is not { } npc)
            yield break;
        if (NPCController.RefusalFor(npc.npcType) is { } refusal)
        {
            yield return refusal;
            yield break;
        }
        SceneManager.invalidGamePlay = true;
        UIManager.MainUIVisible = false;
        var talk = GameSystem.inst.StartTask(changeJob(npc));
        try
        {
            yield return new Until(() => talk.IsDone || PlayerController.inst is not { isDead: false }
                || NetManager.inst is not { reloginState: NetManager.ReloginState.Observe });
        }
        finally
        {
            talk.Stop();
            NPCController.HandBack();
        }
        // Updates the quest list, because the new job may have access to other quests.
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
    }
}
