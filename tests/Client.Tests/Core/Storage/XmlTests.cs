/*
 * Saves and loads XML through CommonUtilBase, both in files and in memory, and pins down which
 * failures are swallowed and which are thrown. Every test gets its own temporary folder, deleted
 * afterwards. The test of included program files also redirects the static ProgramFiles.Folder and
 * must put it back.
 */
using System.Text;

[Collection("engine")]
public sealed class XmlTests : IDisposable
{
    /// <summary>
    /// A Number of 1 marks a model that was newly made instead of loaded, so tests that must tell
    /// the two apart store another value, such as 2 or 4.
    /// </summary>
    public class Model
    {
        public int Number = 1;
        public List<string> Names { get; set; } = [];
    }

    readonly string _folder = Directory.CreateTempSubdirectory("morvik-xml").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void XmlModelIsUnchangedAfterSavingAndLoading()
    {
        var path = Path.Combine(_folder, "model.xml");
        CommonUtilBase.SaveToXml(path, new Model { Number = 2, Names = ["ü", "b"] });
        // The file has to start with the three-byte UTF-8 byte order mark.
        Assert.Equal([0xEF, 0xBB, 0xBF], File.ReadAllBytes(path)[..3]);

        var model = CommonUtilBase.LoadFromXml<Model>(path);
        Assert.Equal(2, model.Number);
        Assert.Equal(["ü", "b"], CommonUtilBase.DeepCopyPassXml(model).Names);
    }

    [Fact]
    public void StoredShopAndServerDataIsReadAsWritten()
    {
        // The values are ones a round trip easily loses: outer blanks and markup characters, an
        // empty string beside a null one, a negative price, milliseconds with a UTC kind, and an
        // element left at its defaults.
        var shop = new ShopData { dataRevision = " a <b>", gachaList = [new()
        {
            name = "",
            sub_category = "剣",
            gacha_prize = [new() { product_name = null, rare = 2 }],
            gacha_set = [new() { price = -5, is_coin_available = true }],
            purchase_end_date = new(2026, 1, 2, 3, 4, 5, 6, DateTimeKind.Utc),
        }, new()] };
        var server = new ServerInfo { name = "one", proxyWebSiteCode = ProxyWebSiteCode.Eng, serverMappingInfoList = [new(), new()] };
        // Comparing the serialized bytes covers the whole object tree without needing equality on
        // the data classes.
        Assert.Equal(CommonUtilBase.SaveToXmlBin(shop), CommonUtilBase.SaveToXmlBin(CommonUtilBase.DeepCopyPassXml(shop)));
        Assert.Equal(CommonUtilBase.SaveToXmlBin(server), CommonUtilBase.SaveToXmlBin(CommonUtilBase.DeepCopyPassXml(server)));
    }

    [Fact]
    public void FailedXmlSaveKeepsOldFile()
    {
        var path = Path.Combine(_folder, "model.xml");
        CommonUtilBase.SaveToXml(path, new Model { Number = 2 });
        // An object array does not announce Model as an element type, so serializing fails. The
        // call does not throw, and the file saved before must survive.
        CommonUtilBase.SaveToXml(path, new object[] { new Model() });
        Assert.Equal(2, CommonUtilBase.LoadFromXml<Model>(path).Number);
        // A single file also proves that the failed save left no temporary file behind.
        Assert.Single(Directory.GetFiles(_folder));

        // Saving into a missing folder neither throws nor creates the folder.
        CommonUtilBase.SaveToXml(Path.Combine(_folder, "none", "model.xml"), new Model());
        Assert.Empty(Directory.GetDirectories(_folder));
    }

    /// <summary>
    /// The cases are a value of the wrong type, a wrong root element, a document type with an
    /// entity, and empty input. If the entity were expanded, Number would be 5 instead of the
    /// default 1.
    /// </summary>
    [Theory]
    [InlineData("<Model><Number>x</Number></Model>")]
    [InlineData("<Other/>")]
    [InlineData("<!DOCTYPE Model [<!ENTITY e '5'>]><Model><Number>&e;</Number></Model>")]
    [InlineData("")]
    public void UnreadableXmlGivesDefaultModelOrError(string xml)
    {
        var bytes = Encoding.UTF8.GetBytes(xml);
        Assert.Equal(1, CommonUtilBase.LoadFromXmlBin<Model>(bytes).Number);
        // The same bytes that quietly give a default model above must raise an error through this
        // variant.
        Assert.Throws<InvalidOperationException>(() => CommonUtilBase.LoadFromXmlBinThrowsException<Model>(bytes));

        var path = Path.Combine(_folder, "broken.xml");
        File.WriteAllText(path, xml);
        Assert.Equal(1, CommonUtilBase.LoadFromXml<Model>(path).Number);
    }

    [Fact]
    public void MissingXmlFileGivesDefaultModel() => Assert.Equal(1, CommonUtilBase.LoadFromXml<Model>(Path.Combine(_folder, "none")).Number);

    [Fact]
    public void DamagedXmlIncludedWithProgramThrowsError()
    {
        // The folder is shared by the whole process, so the finally block restores it even when an
        // assertion fails.
        var programFolder = ProgramFiles.Folder;
        ProgramFiles.Folder = _folder;
        try
        {
            File.WriteAllText(Path.Combine(_folder, "good.bytes"), "<Model><Number>4</Number></Model>");
            File.WriteAllText(Path.Combine(_folder, "empty.bytes"), "");
            File.WriteAllText(Path.Combine(_folder, "broken.bytes"), "<Model>");
            Assert.Equal(4, CommonUtilBase.LoadFromXmlResources<Model>("good").Number);
            // Empty and missing resources both count as absent and give the default; only content
            // that is present but malformed throws.
            Assert.Equal(1, CommonUtilBase.LoadFromXmlResources<Model>("empty").Number);
            Assert.Equal(1, CommonUtilBase.LoadFromXmlResources<Model>("none").Number);
            Assert.Throws<InvalidOperationException>(() => CommonUtilBase.LoadFromXmlResources<Model>("broken"));
        }
        finally
        {
            ProgramFiles.Folder = programFolder;
        }
    }
}
