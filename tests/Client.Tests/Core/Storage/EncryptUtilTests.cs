/*
 * Checks the cipher and MD5 helpers by known values, round trips and refused input. The key is
 * static state of EncryptUtil, so the constructor sets it before every test case.
 */
using System.Text;

public class EncryptUtilTests
{
    public EncryptUtilTests() => EncryptUtil.SetKey("Rb5+Xm2=Pq7$Kd4w");

    [Fact]
    public void EncryptedDataOfOtherProgramsIsDecrypted() =>
        Assert.Equal("preset", EncryptUtil.DecryptToString(Convert.FromHexString("dbf8646585d402604419abd7b63ab2c6")));

    [Theory]
    [InlineData(0, 16)]
    [InlineData(15, 16)]
    [InlineData(16, 32)]
    public void EncryptionPadsToWholeBlocks(int length, int enciphered)
    {
        // Padding is added even when the text fills its blocks: 15 bytes grow to 16, but 16 bytes
        // grow to 32 and an empty text to 16.
        var plain = Encoding.ASCII.GetBytes(new string('x', length));
        var cipher = EncryptUtil.Encrypt(plain).ToArray();
        Assert.Equal(enciphered, cipher.Length);
        Assert.Equal(plain, EncryptUtil.Decrypt(cipher)!.ToArray());
    }

    [Fact]
    public void DecryptingDamagedDataReturnsNull()
    {
        // 15 bytes are no whole block; the 16 below are one, but hold no validly padded text.
        Assert.Null(EncryptUtil.Decrypt(new byte[15]));
        Assert.Null(EncryptUtil.DecryptToString(new byte[16]));
    }

    [Theory]
    [InlineData("", "d41d8cd98f00b204e9800998ecf8427e")]
    [InlineData("a", "0cc175b9c0f1b6a831c399e269772661")]
    public void Md5SumIsWrittenInLowerCase(string text, string sum) =>
        Assert.Equal((sum, sum), (EncryptUtil.GetMd5Sum(text), CommonUtilBase.GetMd5String(text)));

    [Fact]
    public void EncryptionKeyOfWrongLengthIsRefused() => Assert.Throws<ArgumentException>(() => EncryptUtil.SetKey("short"));
}
