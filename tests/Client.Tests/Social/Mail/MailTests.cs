using static MailMenuWindow;

/// <summary>Letters have the right layout in messages, and drafts that were not sent are kept.</summary>
public sealed class MailTests : PlayerTest
{
    [Fact]
    public void MailMessagesMatchServerFormat()
    {
        var reply = new FriendMailResponsePacket();
        reply.Body(Codec.Reader(Convert.FromHexString("00000010" + "0001" + "00000007" + "00000009" + "0161" + "000162" + "01" + "00000005" + "0003"
            + "0163" + "01" + "0000018BCFE56800")));
        var mail = reply.mailInfos!.Single();
        Assert.Equal((MailGroup.Friend, 7, 9, "a", "b", true, 5, 3, "c", true),
            (mail.group, mail.mail_no, mail.player_no, mail.player_name, mail.messsage, mail.protected_flg, mail.appended_item_no, mail.appended_item_count,
                mail.title, mail.is_already_read));

        var codec = Codec.Writer();
        new MailModifyRequest { group = MailGroup.Guild, id = 2, already_flg = true }.Body(codec);
        Assert.Equal("060000000000000002FF01", Convert.ToHexString(codec.Written));
    }

    [Fact]
    public void OnlyFiveMailDraftsAreKept()
    {
        foreach (var title in (string[])["a", "b", "c", "d", "e"])
            Assert.True(SetConserveMail(ConserveType.Conserve, title, "", title == "c" ? MailGroup.None : MailGroup.SelfSend, isAttachmentMail: title == "d"));
        Assert.False(SetConserveMail(ConserveType.Conserve, "f", "", MailGroup.SelfSend, isAttachmentMail: false));
        Assert.True(SetConserveMail(ConserveType.Failed, "g", "", MailGroup.SelfSend, isAttachmentMail: false));
        DeleteConserveMail(ConserveType.Conserve, 2);
        DeleteConserveMail(ConserveType.Conserve, 9);
        Assert.Equal([(1, "a", false), (2, "c", false), (3, "d", true), (4, "e", false), (1, "g", false)],
            MailListData.GetConserveMail(MailGroup.SelfSend).Select(mail => ((int)mail.mail_no, mail.title!, mail.isConverseAttachmentMail)));
    }

    [Theory]
    [InlineData("Suli,Mirel,Tam", "Suli,Mirel,Tam")]
    [InlineData("Suli,Mirel...", "Suli,Mirel...")]
    [InlineData("Suli,Mirel", "Suli...")]
    [InlineData("", "Suli...")]
    public void MailShowsOnlyReceiverNamesThatFit(string room, string shown)
    {
        var label = new SceneObject("label", Ui.GetLayer(CanvasManager.Layer.SceneUI), isUi: true).Add<Text>();
        label.Rect.SizeDelta = new(UIUtil.GetPreferredWidth(label, room) + 6, 30);
        Assert.Equal(shown, CommonApi.GetMultiAddressNameOmission(["Suli", "Mirel", "Tam"], label));
    }
}
