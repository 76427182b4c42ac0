using static auth.SMSAuth;

public class PasscodeTests : ServicesTest
{
    static readonly string Good = new('a', 109), Unknown = new('b', 111);

    SMSAuthResultCode? _result;

    [Fact]
    public void InvalidOrRepeatedPasscodesAreNotSent()
    {
        Server.Page("/account/passcode", form => form.Contains(Good)
            ? (200, """{"dravono_id":"1000000007","dravono_token":"t","is_new":false}"""u8.ToArray())
            : (401, []));
        (string Passcode, SMSAuthResultCode Result)[] cases =
        [
            ("", SMSAuthResultCode.ClosedByWeb), (new('a', 110), SMSAuthResultCode.AuthKeyFormatError),
            (new string('a', 110) + "-", SMSAuthResultCode.AuthKeyFormatError),
            (Good + "\n", SMSAuthResultCode.AuthKeyFormatError), (Unknown, SMSAuthResultCode.GetPasscodeError), (Good, SMSAuthResultCode.CallingSuccess),
            (Good, SMSAuthResultCode.SameAuthKey),
        ];
        foreach (var (passcode, expected) in cases)
        {
            Run(Services.zovSmsAuthService.OverwritePasscode(passcode, "pc", code => _result = code));
            Assert.Equal(expected, _result);
        }
        Assert.Equal(2, Server.Requests.Count);
        Assert.Equal("1000000007", Morvik.Context.ZovAuthService.dravonoID);
    }

    [Theory]
    [InlineData("uuidauth://at=x&platform_code=pc", "at", "x")]
    [InlineData("uuidauth:stat=y&at=x", "at", "x")]
    [InlineData("uuidauth://stat=y", "at", "")]
    public void LinkParameterIsFoundByItsCompleteName(string url, string key, string value) => Assert.Equal(value, Parameter(url, key));
}
