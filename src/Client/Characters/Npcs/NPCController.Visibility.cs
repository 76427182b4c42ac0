// Visibility of NPCs.
public partial class NPCController
{
    bool m_is_enabled_weapon = true;

    static bool IsMarketOpen => !GameSystemBase.isUnderReview && PlannerSetting.instance.visiblePeltoMarketNPC.Windows;

    /// <summary>
    /// Shows the NPC if it is near enough and exists for this player. NPCs that are objects are visible from any distance.
    /// </summary>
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

    /// <summary>Shows or hides the NPC with weapons and pet, including parts that have just been added.</summary>
    void ShowParts()
    {
        CommonUtilBase.RenderChange(Object, isRendering);
        CommonUtilBase.ColliderChange(Object, isRendering);
        WeaponDispChange(isRendering && m_is_enabled_weapon);
        PetCtrl?.isVisible = isRendering;
    }
}
