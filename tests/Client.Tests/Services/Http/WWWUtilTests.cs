public class WWWUtilTests : ServicesTest
{
    string? _text, _error, _status;

    void Take(string? text, string? error, string? status)
    {
        _text = text;
        _error = error;
        _status = status;
    }

    [Fact]
    public void SettingFileDownloadIsAttemptedThreeTimes()
    {
        Server.Page("/file", "closed", 500);
        Run(WWWUtil.HttpRequestWithRetryTask(Take, $"https://{Server.Host}/file", null));
        Assert.Equal(3, Server.Requests.Count);
        Assert.Equal((null, "500"), (_text, _status));
        Assert.Contains("responseCode:500", _error);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void UnansweredWebRequestTimesOut(bool isReportedAtOnce, int attempts)
    {
        MorvikSetting.Instance.ForWindows = new() { IgnoreWebApiOnTimeout = isReportedAtOnce };
        Server.Page("/page", _ => null);
        Run(WWWUtil.HttpRequestTask(Take, true, Server.Host, "/page", "a=b", null, 1, 10));
        Assert.Equal(attempts, Server.Requests.Count);
        Assert.Equal((null, $"Timeout: https://{Server.Host}/page", null), (_text, _error, _status));
    }

    [Fact]
    public void DownloadRecoversAfterTemporaryError()
    {
        var answers = new Queue<int>([500, 404, 200]);
        Server.Page("/file", _ => (answers.Dequeue(), [1, 2]));
        var url = $"https://{Server.Host}/file";
        byte[]? bytes = null;
        Run(WWWUtil.LoadWWW((string? e, byte[]? b) => (_error, bytes) = (e, b), url, null, null, 30, 2));
        Assert.True(CommonUtilBase.WwwHasHttpError404(_error!));
        Assert.Null(bytes);
        Run(WWWUtil.LoadWWW((string? e, byte[]? b) => (_error, bytes) = (e, b), url, null, null, 30, 2));
        Assert.Null(_error);
        Assert.Equal([1, 2], bytes!);
    }

    [Theory]
    [InlineData("https://host:5/a/b", "host:5", "/a/b")]
    [InlineData("host", "host", "")]
    [InlineData("https://host", "host", "")]
    public void WebAddressIsSplitIntoHostAndPath(string url, string host, string path) => Assert.Equal((host, path), WWWUtil.GetHostPathByFullPath(url));

    [Theory]
    [InlineData("123456789", "t", false)]
    [InlineData("123456789012", "t", false)]
    [InlineData("1234567890", "", false)]
    [InlineData("1234567890", "t", true)]
    public void WebRequestIsNotSentWithoutValidAccount(string id, string token, bool isSent)
    {
        AccountInfo.inst.unique_id = id;
        AccountInfo.inst.token = token;
        Server.Page("/api", "{}");
        Run(WWWUtil.WebAPIRequestTask(Take, Server.Host, "/api", WWWUtil.GetWebAPIRequestParamBase()));
        Assert.Equal(isSent ? null : "Invalid DravonoID or Token.", _error);
        Assert.Equal(isSent ? 1 : 0, Server.Requests.Count);
    }

    [Theory]
    [InlineData("new&+token", 200, 2)]
    [InlineData("newer", 401, 2)]
    [InlineData("old&+token", 401, 1)]
    public void AnExpiredTokenIsRenewedOnce(string given, int lastStatus, int sent)
    {
        AccountInfo.inst.unique_id = "1234567890";
        AccountInfo.inst.token = "old&+token";
        Server.Page("/account/login", $$"""{"dravono_id":"1234567890","dravono_token":"{{given}}","is_new":false}""");
        Server.Page("/api", form => (form.Contains("dravono_token=new%26%2Btoken&platform_code=pc") ? 200 : 401, [.. "ok"u8]));
        Run(WWWUtil.WebAPIRequestTask(Take, Server.Host, "/api", WWWUtil.GetWebAPIRequestParamBase()));
        Assert.Equal($"{lastStatus}", _status);
        Assert.Equal(sent, Server.Requests.Count(request => request.StartsWith("/api")));
        Assert.Equal(given, AccountInfo.inst.token);
    }

    [Fact]
    public void RemoteServersAreContactedOnlyOverHttps()
    {
        Run(WWWUtil.HttpRequestTask(Take, false, "example.com", "/", null, null, 0, 30));
        Assert.Contains("https only", _error);
    }

    [Fact]
    public void TooLargeWebResponseIsRefused()
    {
        Server.Page("/file", _ => (200, new byte[5000]));
        using var request = HttpRequest.Get($"http://{Server.Host}/file");
        request.MostBytes = 4999;
        Run(Wait(request));
        Assert.Contains("more than 4999 bytes", request.Error);

        static System.Collections.IEnumerator Wait(HttpRequest request)
        {
            yield return request.Send();
        }
    }
}
