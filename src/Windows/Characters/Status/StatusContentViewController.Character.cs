using SystemExtension.GameNumber;
using static StringTable.TableData;
using static StringTable;

// Name, job, level and progress of the character.
public partial class StatusContentViewController
{
    const int LastNamedRank = 100;

    /// <summary>Fills the whole page from the server's data.</summary>
    public void SetContent(ChrStatResponsePacket statusInfo)
    {
        this.statusInfo = statusInfo;
        ShowCharacter(statusInfo);
        ShowInspection(statusInfo);
        contentView.statusHeaderArea.Active = statusInfo.hasBeforeValue;
        contentView.statusBorder.Active = statusInfo.hasBeforeValue;
        ShowLife(statusInfo);
        Clear(contentView.leftStatusCellTemplate, contentView.leftStatusHeader);
        ShowBaseStats(statusInfo);
        Clear(contentView.rightStatusCellTemplate, contentView.rightStatusHeader);
        ShowCombat(statusInfo);
        contentView.statusPointText.Value = $"{GetStringTable(StatusMainUI2)} {statusInfo.inStatPt}";
        // If all points are spent, the player can take them back. This has its own button, so that pressing the button for spending once
        // more does not take back the points that were just spent.
        var hasSpent = (statusInfo.inBaseSTR, statusInfo.inBaseINT, statusInfo.inBaseVIT, statusInfo.inBaseMEN, statusInfo.inBaseDEX) is not (1, 1, 1, 1, 1);
        contentView.takeBackButton.Object.Active = hasSpent && statusInfo.inStatPt == 0;
        contentView.statusUpButton.Object.Active = !contentView.takeBackButton.Object.Active;
        contentView.statusUpButton.Interactable = statusInfo.inStatPt > 0;
        Guide();
    }

    // Life and experience change while the page is open, because the character may be hit or hunt by auto-play.
    void FollowFight(PlayerStatus now)
    {
        if (statusInfo is not { } shown)
            return;
        // After a new level all values are fetched again.
        if (now.level != shown.inBaseLv)
        {
            shown.inBaseLv = now.level;
            CommonApi.GetCharaStatusStart(SetContent);
            return;
        }
        (shown.inHP, shown.inMaxHP, shown.inSP, shown.inMaxSP) = ((int)now.hp, (int)now.maxHp, (int)now.sp, (int)now.maxSp);
        (shown.inNowExp, shown.inJobNowExp) = (now.experience, now.jobExperience);
        ShowCharacter(shown);
        ShowLife(shown);
    }

    void ShowCharacter(ChrStatResponsePacket status)
    {
        contentView.playerNameText.Value = Markup.Escape(PlayerController.inst?.playerName ?? "");
        contentView.levelText.Value = GetStringTable(ProfileUI14);
        contentView.levelValueText.Value = $"{status.inBaseLv.LvText()}/{Math.Max(status.inBaseLv, Tables.levelData.lastLevel).LvText()}";
        contentView.nextText.Value = GetStringTable(StatusMainUI38);
        // On the highest level no experience is needed, so the bar is full.
        var share = status.inNeedExp == 0 ? 1 : (float)status.inNowExp / status.inNeedExp;
        contentView.expValueText.Value = $"{Math.Max(0, status.inNeedExp - status.inNowExp).ExpText().ExpPrefixed()}({share:#0.00%;-#0.00%;0.00%})";
        contentView.expGauge.FillAmount = share;
        contentView.jobText.Value = GetStringTable(ProfileUI3);
        contentView.jobValueText.Value = Tables.jobData.GetFullName(status.inJobNo);
        contentView.jexpValueText.Value = status.inJobNowExp.JexpText().JexpPrefixed();
        contentView.playerRankText.Value = GetStringTable(StatusMainUI44);
        contentView.playerRankValueText.Value = status.equipRank.EquipRankText();
        contentView.playerRankingText.Value = status.inspectionRank is >= 1 and <= LastNamedRank
            ? GetStringTable(StatusMainUI35, status.inspectionRank)
            : GetStringTable(StatusMainUI36, status.inspectionRankRate);
        contentView.inspectionText.Value = GetStringTable(StatusMainUI32);
        contentView.inspectionValueText.Value = status.inspection.CpText();
    }
}
