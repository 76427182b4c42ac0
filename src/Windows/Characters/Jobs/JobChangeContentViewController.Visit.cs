using System.Collections;
using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;
using static StringTable.TableData;
using static StringTable;
using Bag = InventoryListResponsePacket.Bag;

// A complete visit to an NPC who offers jobs, and setting up the character for its new job.
public partial class JobChangeContentViewController
{
    public static IEnumerator ExecuteJobChage(NPCElement npcElement, bool isRechange)
    {
        var report = new JobChangeReport();
        var page = Create(result => report = result, npcElement, isRechange);
        var window = FrameWindowSingleView.Create(GetStringTable(JobChangeUI1), page.contentView, helpBookElement: null);
        try
        {
            window.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
            page.StartTask(page.UpdateContentInternal());
            // Waits until both window and page are destroyed. The page is destroyed last, and only then reports whether the job has
            // changed.
            yield return new Until(() => !window.Exists() && !page.Exists());
        }
        finally
        {
            if (window.Exists())
                window.Object.Destroy();
        }
        if (report.isEquipStripped)
            InformTextWindow.ShowText(GetStringTable(JobChangeUI29));
    }

    /// <summary>
    /// Sets up the character for a new job. The coroutine belongs to the network manager, so that it continues if a defeat or a lost
    /// connection closes the page.
    /// </summary>
    IEnumerator FitOut(Action<List<SkillItemElement>>? learned = null)
    {
        if (jobChangeReport.afterJobElement is { } taken && taken != fittedOut)
            yield return NetManager.inst.StartTask(FitOut(fittedOut = taken, learned));
    }

    /// <summary>Learns the job's free skills, puts its skills on the bar, and equips a weapon that they can be used with.</summary>
    static IEnumerator FitOut(JobElement job, Action<List<SkillItemElement>>? learned)
    {
        yield return Morvik.CommonUtil.AutoLearnSkillMasterToZeroCost(learned, job.id);
        // If the connection was lost, the request may not have arrived, so it is sent again after reconnecting.
        if (!NetManager.inst.isLogin)
        {
            var own = PlayerController.inst.playerNo;
            yield return new Until(() => NetManager.inst is { isLogin: true, isLoginWorking: false });
            // Stops if the player has logged in with another character after a lost connection, because the skill bar of that character
            // must not change.
            if (PlayerController.inst.playerNo != own)
                yield break;
            yield return Morvik.CommonUtil.AutoLearnSkillMasterToZeroCost(learned, job.id);
        }
        var worn = new EquipListResponsePacket();
        var bag = Array.Empty<Bag>();
        yield return CommonApi.GetEquipInfoListStart(reply => worn = reply);
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
        if (ShortCutManager.m_inst is not { } bar)
            yield break;
        yield return bar.LayOutForJob(job.id, bag);
        var skills = Tables.jobDefaultShortcutData.GetJobChangeDefault(job.id).Where(row => row.kind == ShortcutKind.Skill)
            .Select(row => Tables.skillItemData.Find(row.id)).OfType<SkillItemElement>().ToArray();
        if (skills.Length > 0)
            yield return TakeWeapon(skills, worn, bag);
    }

    static IEnumerator TakeWeapon(SkillItemElement[] skills, EquipListResponsePacket worn, Bag[] bag)
    {
        var own = PlayerController.inst;
        var dual = own.dualEquipWeaponType;
        var left = own.leftEquipWeaponType;
        if (skills.Any(skill => skill.IsUsedSkill(own.rightEquipWeaponType, dual, left)))
            yield break;
        // The left hand is only emptied if the bag has a weapon that the job's skills can be used with.
        var shield = worn.inEquipItemList[(int)EquipParts.Left];
        if (shield != 0)
        {
            dual = 0;
            left = 0;
        }
        var weapon = Array.FindIndex(bag, item => item.itemElement is { isWeapon: true } kind
            && skills.Any(skill => skill.IsUsedSkill((byte)kind.itemsubKind, dual, left)));
        if (weapon < 0)
            yield break;
        if (shield != 0)
        {
            var result = PacketResult.PACKET_RES_NG;
            yield return NetManager.inst.ExchangePacket<EquipTakeOffResponsePacket>(reply => result = reply.inResult,
                new EquipTakeOffRequestPacket(shield, own.useEquipSetNo - 1));
            if (result != PacketResult.PACKET_RES_OK)
                yield break;
        }
        yield return CommonUtil.ItemEquip(_ => { }, bag[weapon], bag, EquipPoint.RightWeapon, worn);
    }
}
