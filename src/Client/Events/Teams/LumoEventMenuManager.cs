using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Shows the scores of the teams that compete on a map, and the remaining time.</summary>
public sealed class LumoEventMenuManager : Component
{
    const string PanelPath = "GELM/DungeonController/CountObject_Event20150327PvP", EffectPath = "GELM/CountdownEffect/";
    const float EffectSeconds = 1;

    EventPacketDefine.LumoTeamDetailInfo[]? m_info;
    EventPacketDefine.LumoTeamScoreInfo[]? m_scoreInfo;

    /// <summary>Start and end of the event on the engine's clock, which players cannot change.</summary>
    double gameStartTime, gameFinishTime;
    LumoEventCountPanel? countPanel;

    public static LumoEventMenuManager? m_instance { get; private set; }

    public static bool isRunning => m_instance.Exists();

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddSystemPacket<LumoTeamGetTeamScoreResponse>(PacketType.PACKET_TYPE_LUMOTEAM_GET_SCORE,
            score => m_instance?.SetScoreInfo(score.RestTime, score.InfoS, score.RestStartTime));
        NetManager.AddNotification("notify_sangokusi_start", _ => m_instance?.CreateStartEffect());
        NetManager.AddNotification("notify_sangokusi_finish", _ => m_instance?.CreateFinishEffect());
    }

    public static IEnumerator CreateLumoEventMenu()
    {
        if (isRunning)
            yield break;
        LumoTeamGetTeamDetailResponse? teams = null;
        yield return CommonApi.GetLumoTeamDetailList(reply => teams = reply);
        if (teams is null)
            yield break;
        var menu = new SceneObject(nameof(LumoEventMenuManager)).Add<LumoEventMenuManager>();
        menu.m_info = teams.InfoS;
        menu.SetTimes(teams.RestTime, teams.RestStartTime);
        menu.CountUICreate();
    }

    public static void Delete()
    {
        if (isRunning)
            m_instance!.Object.Destroy();
    }

    public void SetScoreInfo(int restTime, EventPacketDefine.LumoTeamScoreInfo[]? info, int restStartTime)
    {
        SetTimes(restTime, restStartTime);
        m_scoreInfo = info ?? m_scoreInfo;
        UpdateScoreName();
    }

    public EventPacketDefine.LumoTeamDetailInfo? GetTeamInfo(int teamType)
    {
        foreach (var team in m_info ?? [])
        {
            if ((int)team.TeamType == teamType)
                return team;
        }
        return null;
    }

    public void CreateStartEffect() => ShowEffect("battle_start");
    public void CreateFinishEffect() => ShowEffect("battle_finish");

    protected override void OnCreate()
    {
        m_instance = this;
        UIManager.pvpPanelActive = true;
    }

    protected override void OnDestroy()
    {
        if (countPanel.Exists())
            countPanel.Object.Destroy();
        if (m_instance == this)
            m_instance = null;
    }

    protected override void OnUpdate()
    {
        if (!countPanel.Exists())
            return;
        var seconds = (int)(gameStartTime - Clock.Now);
        if (seconds < 1)
            seconds = (int)(gameFinishTime - Clock.Now);
        countPanel.timeText.Value = Morvik.CommonUtil.TimeMinutesToText(Math.Max(seconds, 0), includeHour: true);
    }

    void SetTimes(int restTime, int restStartTime)
    {
        gameFinishTime = Clock.Now + restTime;
        gameStartTime = Clock.Now + restStartTime;
    }

    void CountUICreate()
    {
        countPanel = UIUtil.CreateUI<LumoEventCountPanel>(PanelPath);
        UIManager.inst.mainUI?.RegistPvpPanel(countPanel.Object);
        if (m_info is null)
            return;
        countPanel.CreateTeams(m_info.Length);
        for (var i = 0; i < m_info.Length; i++)
        {
            var team = m_info[i];
            var row = countPanel.teams[i];
            SpritePackManager.instance.GetSprite(row.icon, SpritePackManager.AtlasType.Icon, team.ViewIconPath ?? "");
            row.nameText.Value = Markup.Escape(team.Name ?? "");
            row.countText.Value = $"{team.Score}";
        }
    }

    void UpdateScoreName()
    {
        if (m_info is null || m_scoreInfo is null || !countPanel.Exists())
            return;
        for (var i = 0; i < m_info.Length; i++)
        {
            foreach (var score in m_scoreInfo)
            {
                if (score.TeamType == m_info[i].TeamType)
                    countPanel.teams[i].countText.Value = $"{score.Score}";
            }
        }
    }

    static void ShowEffect(string name)
    {
        var effect = UIUtil.CreateUI(EffectPath + name, CanvasManager.Layer.UIEffect);
        CoroutineManager.Shared.StartTask(End());

        IEnumerator End()
        {
            yield return new Seconds(EffectSeconds);
            effect.Destroy();
        }
    }
}
