/*
 * Checks how the results of web requests are read: error texts, JSON fields and zip entries. The
 * helpers return null when something is missing and an empty result when it exists but holds
 * nothing, and the tests keep these two cases apart.
 */
using System.IO.Compression;
using System.Text.Json;

public class WebResultTests
{
    /// <summary>
    /// A 404 counts when it begins the error text, so "500 at 404" is an ordinary failure. For
    /// https addresses both checks give false, whatever the error.
    /// </summary>
    [Theory]
    [InlineData("http://host/a", "404 Not Found", false, true)]
    [InlineData("http://host/a", "java.io.FileNotFoundException: a", false, true)]
    [InlineData("http://host/a", "500 at 404", true, false)]
    [InlineData("https://host/a", "404 Not Found", false, false)]
    [InlineData("https://host/a", "500", false, false)]
    [InlineData("http://host/a", null, false, false)]
    public void MissingWebFileIsDistinguishedFromOtherErrors(string url, string? error, bool failed, bool missing)
    {
        var request = new EndedRequest(url, error);
        Assert.Equal((failed, missing), (
            CommonUtilBase.WwwHasHttpErrorWithout404(request), CommonUtilBase.WwwHasHttpError404(request)));
    }

    /// <summary>
    /// The text must contain timeout as one word; "time out" does not match.
    /// </summary>
    [Theory]
    [InlineData("Connection TimeOut", true)]
    [InlineData("time out", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void TimeoutErrorsAreRecognised(string? error, bool expected) => Assert.Equal(expected, CommonUtilBase.HasTimeoutError(error));

    [Fact]
    public void RequestedFieldsAreReadFromJson()
    {
        var list = JsonDocument.Parse("""[{"a":1,"b":2},{"a":3}]""").RootElement;
        // The second object has no b, and one missing field makes the whole result null.
        Assert.Null(CommonUtilBase.GetJSONObjects(list, ["a", "b"]));
        Assert.Equal([1, 3], CommonUtilBase.GetJSONObjects(list, ["a"])!.Cast<JsonElement>().Select(value => value.GetInt32()));
        Assert.Null(CommonUtilBase.GetJSONObjects(JsonDocument.Parse("[null]").RootElement, ["a"]));
        Assert.Empty(CommonUtilBase.GetJSONObjects(JsonDocument.Parse("[]").RootElement, ["a"])!);
    }

    [Fact]
    public void ZipEntryIsReadCompletely()
    {
        var file = new MemoryStream();
        // The archive's directory is written when the writer is disposed, so this must happen
        // before reading. The last argument keeps the stream open after that.
        using (var writer = new ZipArchive(file, ZipArchiveMode.Create, true))
        {
            writer.CreateEntry("empty");
            using var entry = writer.CreateEntry("folder/full").Open();
            // One read from a compressed stream may return fewer bytes than asked for, so a large
            // entry shows whether reading goes on to the end.
            entry.Write(new byte[100_000]);
        }
        using var zip = new ZipArchive(file);
        // Entries are found by their full path, not by the file name alone.
        Assert.Null(CommonUtilBase.ZipGetBin(zip, "full"));
        Assert.Empty(CommonUtilBase.ZipGetBin(zip, "empty")!);
        Assert.Equal(100_000, CommonUtilBase.ZipGetBin(zip, "folder/full")!.Length);
    }
}
