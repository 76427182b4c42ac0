/// <summary>Gives the game sounds of one second each, which lie where the build leaves them.</summary>
public abstract class SoundTest : WindowTest
{
    readonly string _before = ProgramFiles.Folder;
    readonly string _folder = Directory.CreateTempSubdirectory("sounds").FullName;

    protected SoundTest()
    {
        AssetBundleManager.instance = null;
        ProgramFiles.Folder = Path.Combine(_folder, "program");
        Directory.CreateDirectory(ProgramFiles.Folder);
        GameLoop.Add(Phase.Draw, AudioMixer.Update);
        new SceneObject("scene").Add<SceneManager>();
    }

    protected static SoundManager Sounds => SceneManager.soundManager;

    protected void Record(string path, int seconds = 1)
    {
        const int rate = 100;
        var file = Path.Combine(_folder, "assets", path + ".wav");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("RIFF\0\0\0\0WAVEfmt "u8);
        foreach (var value in (int[])[16, 1 | 1 << 16, rate, rate * 2, 2 | 16 << 16])
            writer.Write(value);
        writer.Write("data"u8);
        writer.Write(rate * 2 * seconds);
        writer.Write(new byte[rate * 2 * seconds]);
    }

    protected static void Wait(double seconds)
    {
        for (var rest = seconds; rest > 0.001; rest -= 0.05)
            GameLoop.Step(0.05);
    }

    public override void Dispose()
    {
        base.Dispose();
        AudioMixer.Update();
        AssetBundleManager.instance = null;
        ProgramFiles.Folder = _before;
        Directory.Delete(_folder, true);
        GC.SuppressFinalize(this);
    }
}
