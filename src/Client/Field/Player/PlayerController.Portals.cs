using static PortalController.PortalType;

public partial class PlayerController
{
    /// <summary>A server that does not answer must not hold the player for ever.</summary>
    const double portalPatience = 10;
    const float warped = 1;

    double portalTouchStartTime = double.NegativeInfinity;
    double? _portalEnd;
    Vector3 _portalPlace;

    /// <summary>Goes through the portal in which the player stands.</summary>
    public void CheckPortal()
    {
        var interval = GlobalResources.instance.constData.portalTouchInterval;
        if (Clock.Now < portalTouchStartTime + interval || SceneManager.portalManager.GetCollidedPortal(Transform.Position) is not { } portal)
            return;
        portalTouchStartTime = Clock.Now;
        if (portal.m_portalType == NORMAL && GlobalResources.instance.fieldData.Find(portal.m_toFieldNo) is { } field && !field.CheckLimitLevel(playerStatus.level))
        {
            OkDialog.Create(null, StringTable.GetStringTable(StringTable.TableData.TransportUI9),
                $"{StringTable.GetStringTable(StringTable.TableData.TransportUI14)}\n{LimitText(field)}");
            return;
        }
        switch (portal.m_portalType)
        {
            case NORMAL or CHALLENGE:
                // The change of field, or the answer that there is none, lets the player go on.
                if (portal.m_toFieldNo > 0)
                    WaitForPortal();
                if (portal.sendPosition is { } place)
                    CommonApi.MapChange(portal.m_toFieldNo, place, 0);
                else
                    NetManager.inst.SendPacket(new PortalTouchRequestPacket(portal.Transform.Position));
                break;
            case QUEST_MAP or ETC when portal.m_toFieldNo > 0:
                CommonApi.MapChange(portal.m_toFieldNo, portal.m_toEntransNo);
                break;
            case EVOLUTION or GRAID_QUEST_NEXT or USER_RAID:
                NotOpenYet.Tell($"portals of the kind {portal.m_portalType}");
                break;
        }
    }

    void WaitForPortal()
    {
        SceneManager.invalidGamePlay = true;
        (_portalEnd, _portalPlace) = (Clock.Now + portalPatience, Transform.Position);
        SceneManager.soundManager.AddSound("Sound/241_PORTAL", Transform.Position);
        DoIdling();
    }

    // A way within the same field has no answer but the new place.
    void ReleasePortal()
    {
        if (_portalEnd is not { } end || !SceneManager.invalidGamePlay || NetManager.inst is not { isLoginWorking: false })
            _portalEnd = null;
        else if (Clock.Now > end || Vector3.Distance(_portalPlace, Transform.Position) > warped)
            (_portalEnd, SceneManager.invalidGamePlay, portalTouchStartTime) = (null, false, Clock.Now);
    }

    static string LimitText(FieldElement field)
    {
        var name = StringTable.GetStringTable(StringTable.TableData.TechBattleMenuUI23);
        return (field.limitLevelMin > 0, field.limitLevelMax > 0) switch
        {
            (false, true) => $"{name}:Lv1～Lv{field.limitLevelMax}",
            (true, false) => $"{name}:Lv{field.limitLevelMin}～",
            (true, true) => $"{name}:Lv{field.limitLevelMin}～Lv{field.limitLevelMax}",
            _ => "",
        };
    }
}
