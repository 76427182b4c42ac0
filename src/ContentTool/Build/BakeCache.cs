using System.Collections.Concurrent;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;

namespace ContentTool.Build;

/// <summary>
/// Bakes only what has changed. Beside each result lies the hash of the texts that it was made of and of the code that made it;
/// a tool that changed elsewhere leaves all results as they are.
/// </summary>
public sealed class BakeCache(StepContext context, string kind, string sources = "baking/")
{
    /// <summary>After so long a developer wants to know how much longer it takes.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    readonly byte[] _tool = HashOfTool(sources);

    /// <summary>Bakes the files that are not up to date, on all cores, and removes results that nobody asks for any more.</summary>
    public void Bake(IReadOnlyList<BakeJob> jobs)
    {
        var marks = context.OutputPath(Path.Combine(".baked", kind));
        Directory.CreateDirectory(marks);
        var wanted = jobs.Select(j => MarkOf(j.Output)).ToHashSet();
        foreach (var old in Directory.GetFiles(marks).Where(f => !wanted.Contains(Path.GetFileName(f))))
        {
            File.Delete(Path.Combine(context.Output, File.ReadLines(old).First()));
            File.Delete(old);
        }
        var faults = new List<TextFault>();
        var done = 0;
        var silence = Stopwatch.StartNew();
        // The longest begin first, one at a time, so that no core is left with a row of them at the end.
        var order = jobs.OrderByDescending(job => job.Inputs.Sum(input => new FileInfo(Path.Combine(context.Content, input)).Length));
        // Whatever waits brings further threads, and each would begin with another job that fills memory.
        var most = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(Partitioner.Create(order, EnumerablePartitionerOptions.NoBuffering), most, job =>
        {
            var found = Bake(job, marks);
            lock (faults)
            {
                faults.AddRange(found);
                done++;
                if (silence.Elapsed < Patience)
                    return;
                context.Tell($"{kind}: {done} of {jobs.Count}");
                silence.Restart();
            }
        });
        // Files that are used by several others are read as often.
        foreach (var (file, line, message) in faults.Select(f => (f.File, f.Line, f.Message)).Distinct().OrderBy(f => f.File, StringComparer.Ordinal).ThenBy(f => f.Line))
            context.Error(file, line, message);
    }

    List<TextFault> Bake(BakeJob job, string marks)
    {
        var output = context.OutputPath(job.Output);
        var mark = Path.Combine(marks, MarkOf(job.Output));
        var content = $"{job.Output}\n{Hash(job.Inputs)}";
        if (File.Exists(output) && File.Exists(mark) && File.ReadAllText(mark) == content)
            return [];
        File.Delete(mark);
        var found = new List<TextFault>();
        byte[] bytes = [];
        try
        {
            bytes = job.Bake(found.Add);
        }
        catch (Exception e)
        {
            // Nobody has foreseen what stands there; all others are baked in any case.
            found.Add(new(job.Inputs.First(), 0, $"This cannot be baked: {e.Message}"));
        }
        if (found.Count == 0)
        {
            File.WriteAllBytes(output, bytes);
            File.WriteAllText(mark, content);
        }
        return found;
    }

    static string MarkOf(string output) => output.Replace('/', '+');

    string Hash(IEnumerable<string> inputs)
    {
        using var sha = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        sha.AppendData(_tool);
        foreach (var input in inputs.Order(StringComparer.Ordinal))
        {
            sha.AppendData(Encoding.UTF8.GetBytes(input + "\n"));
            sha.AppendData(File.ReadAllBytes(Path.Combine(context.Content, input)));
        }
        return Convert.ToHexStringLower(sha.GetHashAndReset());
    }

    /// <summary>The sources that decide what is written lie in the tool itself.</summary>
    static byte[] HashOfTool(string sources)
    {
        using var sha = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var assembly = typeof(BakeCache).Assembly;
        foreach (var name in assembly.GetManifestResourceNames().Where(n => n.StartsWith(sources, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var source = assembly.GetManifestResourceStream(name)!;
            var bytes = new byte[source.Length];
            source.ReadExactly(bytes);
            sha.AppendData(bytes);
        }
        return sha.GetHashAndReset();
    }
}
