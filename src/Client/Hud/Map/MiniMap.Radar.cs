// Shows players who are too far away to be loaded. Their positions are requested from the server every few seconds.
public partial class MiniMap
{
    const double RaderUpdateInterval = 10, LongestWait = 30;
    const float RadarRadius = 60;
    const int IconCreateLimit_OPC = 40;

    double nextRaderUpdateTime;

    void CheckRadar()
    {
        if (!NetManager.inst.isLogin || Clock.Now < nextRaderUpdateTime)
            return;
        // If there is no response, requests the positions again after 30 seconds.
        nextRaderUpdateTime = Clock.Now + LongestWait;
        CommonApi.GetMapRadarStart(OnUpdateRader, RadarRadius, 0);
    }

    void OnUpdateRader(MapRadarResponsePacket.MapRadarElement[] elements)
    {
        if (!this.Exists())
            return;
        nextRaderUpdateTime = Clock.Now + RaderUpdateInterval;
        while (_raderIconList.Count > 0)
            ReleaseAt(_raderIconList, _raderIconList.Count - 1);
        foreach (var element in elements.Take(IconCreateLimit_OPC - _opcIconList.Count))
        {
            if (IsUnknownPlayer(element))
                _raderIconList.Add(TakeIcon(new TargetRaderOPC(element)));
        }
        UpdateIconList(_raderIconList, false);
    }

    bool IsUnknownPlayer(MapRadarResponsePacket.MapRadarElement element) =>
        (GameConstants.TeamType)element.teamType is not (GameConstants.TeamType.Empty or GameConstants.TeamType.Mob)
        && element.seatNo != Own.seatId
        && !(element.seatNo.seatNo >= NetManager.inst.startMobSeatNo)
        && !_opcIconList.Exists(icon => icon.target is { enable: true } target && target.id == element.seatNo.seatNo);
}
