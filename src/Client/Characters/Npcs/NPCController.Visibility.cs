// Whether somebody to talk to is drawn now.
public partial class NPCController
{
    bool m_is_enabled_weapon = true;

    static bool IsMarketOpen => !GameSystemBase.isUnderReview && PlannerSetting.instance.visiblePeltoMarketNPC.Windows;

    /// <summary>Shows it when it is near enough and may be there at all. Things are seen from anywhere.</summary>
    public void SetVisible(bool visible)
    {
        var isDrawn = IsForceDisp && (visible || isObjNPC);
        if (isDrawn == isRendering)
            return;
        isRendering = isDrawn;
        if (isDrawn && NpcElement.npcType == NPCType.PeltoMarketSend && !IsMarketOpen)
            Object.Destroy();
        ShowParts();
    }

    /// <summary>Switches all that belongs to it on or off; what has just been put on as well.</summary>
    void ShowParts()
    {
        CommonUtilBase.RenderChange(Object, isRendering);
        CommonUtilBase.ColliderChange(Object, isRendering);
        WeaponDispChange(isRendering && m_is_enabled_weapon);
        PetCtrl?.isVisible = isRendering;
    }
}
