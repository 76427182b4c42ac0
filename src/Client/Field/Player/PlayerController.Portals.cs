using static PortalController.PortalType;

public partial class PlayerController
{
    double portalTouchStartTime = double.NegativeInfinity;

    /// <summary>Goes through the portal in which the player stands.</summary>
    public void CheckPortal()
    {
        var interval = GlobalResources.instance.constData.portalTouchInterval;
        if (Clock.Now < portalTouchStartTime + interval || SceneManager.portalManager.GetCollidedPortal(Transform.Position) is not { } portal
            || portal is { m_toFieldNo: <= 0, sendPosition: null })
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
                SceneManager.invalidGamePlay = true;
                if (portal.sendPosition is { } place)
                    CommonApi.MapChange(portal.m_toFieldNo, place, 0);
                else
                    NetManager.inst.SendPacket(new PortalTouchRequestPacket(portal.Transform.Position));
                break;
            case QUEST_MAP or ETC:
                CommonApi.MapChange(portal.m_toFieldNo, portal.m_toEntransNo);
                break;
            default:
                NotOpenYet.Tell($"portals of the kind {portal.m_portalType}");
                break;
        }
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
