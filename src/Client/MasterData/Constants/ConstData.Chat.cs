// Constants for chat, parties, friends and mail.
public sealed partial class ConstData
{
    public bool enableWorldChat => GetValue("EnableWorldChat", false);
    public bool enableChatTranslate => GetValue("EnableChatTranslate", false);
    public bool enableChatTimeStamp => GetValue("EnableChatTimeStamp", false);
    public bool enableChatLogHistory => GetValue("EnableChatLogHistory", false);
    public float sayInputDelaySeconds => GetValue("Chat_Say_InputDelaySeconds", 1f);
    public float shoutInputDelaySeconds => GetValue("Chat_Shout_InputDelaySeconds", 5f);
    public float worldInputDelaySeconds => GetValue("WorldRegionChatCoolTime", 0);
    public int shoutNeedPlayerLevel => GetValue("Chat_Shout_NeedPlayerLevel", 0);
    public int worldNeedPlayerLevel => GetValue("Chat_World_NeedPlayerLevel", 0);
    public int worldChatMegaphoneItemId => GetValue("WorldRegionChatMegaphoneItemId", 0);
    public int chatHistoryRequestQuantity => GetValue("ChatHistoryRequestQuantity", 50);
    public int chatHistoryGuildQuantity => GetValue("ChatHistoryGuildQuantity", 500);
    public int chatHistoryAllianceQuantity => GetValue("ChatHistoryAllianceQuantity", 500);
    public int partyMaxMember => GetValue("PartyMaxMember", 0);
    public int gmMailDateExpire => GetValue("GmMailDateExpire", 180);

    /// <summary>Items that represent money in mail, the most valuable first.</summary>
    public int[] mailMoneyItems => Numbers("MailMoneyItems", "", StringSplitOptions.RemoveEmptyEntries);

    public int chatLogMax_System => GetValue("ChatLogMax_System", 50);
    public int chatLogMax_Say => GetValue("ChatLogMax_Say", 50);
    public int chatLogMax_Shout => GetValue("ChatLogMax_Shout", 50);
    public int chatLogMax_Party => GetValue("ChatLogMax_Party", 50);
    public int chatLogMax_Whis => GetValue("ChatLogMax_Whis", 50);
    public int chatLogMax_Master => GetValue("ChatLogMax_GameMaster", 50);
    public int chatLogMax_Guild => GetValue("ChatLogMax_Guild", 200);
    public int chatLogMax_Alliance => GetValue("ChatLogMax_Alliance", 200);
    public int chatLogMax_Announce => GetValue("ChatLogMax_Announce", 50);
    public int chatLogMax_ChatRoom => GetValue("ChatLogMax_ChatRoom", 50);
    public int chatLogMax_World => GetValue("ChatLogMax_World", 50);
    public int chatLogMax_Disp => GetValue("ChatLogMax_Disp", 200);

    /// <summary>Level that players need to create chat rooms.</summary>
    public int chatRoomCreateNeedLv => GetValue("ChatRoomCreateNeedLv", 100);
    public int chatRoomMaxMemberCount => GetValue("ChatRoomMaxMemberCount", 50);
    public int friendMaxMember => GetValue("FriendMaxMember", 100);
    public int friendInvitationLevel => GetValue("FriendInvitationLevel", 0);
    public int blackListMaxMember => GetValue("BlackListMaxMember", 50);
    /// <summary>Seconds that players must wait between two changes of their profile picture.</summary>
    public int profileIconUploadInterval => GetValue("ProfileIconUploadInterval", 0);

    /// <summary>Number of letters in one mailbox list that a player can protect from deletion.</summary>
    public int mailProtectMax => GetValue("MailProtectMax", 0);
    /// <summary>Greatest total weight of the items that can be attached to a letter.</summary>
    public int mailAttachWeightMax => GetValue("MailAttachWeightMax", 900);
    /// <summary>Languages whose players cannot send items by mail.</summary>
    public string[] mailTradeBlockLang => Texts("MailTradeBlockLang", "", typeof(int[]));

    /// <summary>Highest combat power that guilds and parties can require of new members.</summary>
    public int maxLimitCombatPower => GetValue("MaxLimitConbatPower", 999999);
    /// <summary>
    /// Range of combat power in the search for party members: the unit to which the player's own power is rounded up, the share by which
    /// other players' power may differ, and the step to which the limits are rounded.
    /// </summary>
    public float recruitmentUnit => GetValue("CalcRecruitmentParam", 1f);
    public float recruitmentRatio => GetValue("CalcRecruitmentParam", index: 1, 0.1f);
    public float recruitmentStep => GetValue("CalcRecruitmentParam", index: 2, 100f);
}
