public class ShopWebApiTests : ServicesTest
{
    [Theory]
    [InlineData(1, ShopApiResultCode.OK, 2)]
    [InlineData(9, ShopApiResultCode.ErrorAuthFail, 3)]
    public void ExpiredShopTokenIsRenewedAtMostTwice(int refusals, ShopApiResultCode code, int sent)
    {
        AccountInfo.SetDravonoId("1234567890");
        AccountInfo.SetDravonoToken("expired");
        Server.Page("/account/login", """{"dravono_id":"1234567890","dravono_token":"fresh","is_new":false}""");
        Server.Page("/torvane/browser_login_parameter/", form =>
            (refusals-- > 0 ? 401 : 200, [.. """{"browser_login_parameter":"p"}"""u8]));
        BrowserLoginParameterResult? result = null;
        Run(Services.shopWebApiService.BrowserLoginParameter(answer => result = answer, Server.Host, "a&b"));

        Assert.Equal((code, code == ShopApiResultCode.OK ? "p" : null), (result!.resultCode, result.browser_login_parameter));
        var forms = Server.Requests.Where(request => request.StartsWith("/torvane")).ToArray();
        Assert.Equal(sent, forms.Length);
        Assert.Contains("dravono_token=fresh&", forms[1]);
        Assert.EndsWith("&redirect_page=a%26b", forms[1]);
    }

    [Fact]
    public void UnansweredShopRequestKeepsDefaultResult()
    {
        Server.Page("/torvane/displaytitle/", _ => null);
        DisplayTitleResult? result = null;
        Run(Services.shopWebApiService.DisplayTitle(answer => result = answer, Server.Host));
        Assert.Equal((ShopApiResultCode.Unknown, false), (result!.resultCode, result.is_display_title));
    }
}
