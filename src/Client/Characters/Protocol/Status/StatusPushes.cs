using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Messages by which the server reports the progress of the player's own character.</summary>
static class StatusPushes
{
    const int helpBookUnlockLevel = 5;
    const byte UnlockedHelp = 13;
    static readonly Vector3 ExpHeight = new(0, 0.2f, 0);

    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<InspectionDisplayRequestPacket, InspectionDisplayResponsePacket>(PACKET_TYPE_INSPECTION_DISPLAY);
        PacketRegistry.Add<InspectionDisplayFlagRequestPacket, InspectionDisplayFlagResponsePacket>(PACKET_TYPE_GET_INSPECTION_DISPLAY);
        PacketRegistry.Add<InspectionNotifyRequestPacket, InspectionNotifyResponsePacket>(PACKET_TYPE_INSPECTION_NOTIFY);
        NetManager.AddSystemPacket<ExpResponsePacket>(PACKET_TYPE_EXP, Gain);
        NetManager.CharacterLeft.Add(() => PlayerController.inst.IsLevelMax = PlayerController.inst.prevIsLevelMax = false);
        NetManager.AddSystemPacket<ChrStatResponsePacket>(PACKET_TYPE_CHRSTAT, Update);
        NetManager.AddSystemPacket<InspectionNotifyResponsePacket>(PACKET_TYPE_INSPECTION_NOTIFY,
            notice => TweenMessageManager.Instance.AddInspectionQueue(notice.oldInspection, notice.nowInspection));
    }

    static void Gain(ExpResponsePacket gain)
    {
        if (gain.inIsMobSeatNumber)
        {
            if (SceneManager.mobManager.FindSpownMonsterBySeatId(gain.inMobSeatNumber) is not { } monster)
                return;
            ExpView.Instance.AddExpDisp(gain, monster);
            if (gain.inGotExp + gain.inGotExpPlus > 0 && EffectManager.GetExpDropEffect() is { } light)
                light.Transform.Position = monster.Transform.Position + ExpHeight;
        }
        // Job experience is added here, before another message updates all values, because the level-up notice names the skills that can be
        // learned with it.
        PlayerController.inst?.playerStatus.jobExperience += gain.inGotJobExp + gain.inGotJobExpPlus;
        Rise(gain.inLevel);
    }

    static void Update(ChrStatResponsePacket status)
    {
        if (status.inMaxHP == 0 || PlayerController.inst is not { } own)
            return;
        Rise(status.inBaseLv);
        own.playerStatus.UpdateStatus(status);
        NextStep.TellJobExperience(own);
        if (own.playerStatus.statusPoint == 0)
            MenuIconExec.ForgetLevelUp();
        own.SetHpRate(status.inHP, status.inMaxHP);
        // Characters at the maximum level have a glow, so the model is rebuilt.
        if (own.IsLevelMax != own.prevIsLevelMax && NetManager.inst is { isLogin: true, isLoginWorking: false })
        {
            own.prevIsLevelMax = own.IsLevelMax;
            own.BuildAvatarAnew();
        }
    }

    // The level is 0 until the first values arrive, so the first level received does not count as a level-up.
    static void Rise(int level)
    {
        if (PlayerController.inst?.playerStatus is not { level: > 0 } status || status.level >= level)
            return;
        if (status.level < helpBookUnlockLevel && level >= helpBookUnlockLevel)
            HelpBookManager.inst?.HelpUpdateMessage(UnlockedHelp);
        status.level = (short)level;
        PlayerController.inst.AddEffectStock(PlayerController.EffectType.LvUp);
        NextStep.TellNewLevel(PlayerController.inst, level);
        // Updates the menu, because some entries only appear from a certain level on.
        UIManager.inst?.mainUI?.CheckMenuButtonEnable();
    }
}
