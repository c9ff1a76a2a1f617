/*
 * Writes preferences to real files in a temporary folder, damages or swaps those files, and checks
 * what a newly opened store reads back. Disposing a store saves it, which is why the tests close
 * one before they open the next. The main file has a backup of the previous save beside it, and
 * long values live in a folder of their own. WasLost tells whether opening had to give something
 * up.
 */
namespace Greenstack.Tests;

public class PreferencesTests : WorldTest
{
    [Fact]
    public void TheNewestOfManyFlushesIsWhatTheNextStartFinds()
    {
        using var folder = new TempFolder();
        using (var store = new Preferences(folder.File("prefs")))
        {
            store.SetString("Save", "{\"Name\":\"Zoë\"}\n");
            for (int i = 1; i <= 50; i++)
            {
                store.SetInt("Count", i);
                store.Flush();
            }
        }

        using var reopened = new Preferences(folder.File("prefs"));
        Assert.Equal(("{\"Name\":\"Zoë\"}\n", 50), (reopened.GetString("Save"), reopened.GetInt("Count")));
    }

    [Fact]
    public void ALongValueComesBackWholeWhereverItIsCut()
    {
        using var folder = new TempFolder();
        // Each repeat mixes a quote and a line break, which JSON must escape, with characters of
        // several bytes, and 9000 repeats make a text too long for small buffers.
        string value = string.Concat(Enumerable.Repeat("\"ë🌱\n", 9000));
        using (var store = new Preferences(folder.File("prefs")))
            store.SetString("Long", value);

        using var reopened = new Preferences(folder.File("prefs"));
        Assert.Equal(value, reopened.GetString("Long"));
    }

    /// <summary>
    /// After two saves the main file holds the new value and the backup the old one. A torn
    /// temporary file costs nothing; a torn main file falls back by one save. Neither counts as a
    /// loss.
    /// </summary>
    [Theory]
    [InlineData("prefs.tmp", "new")]
    [InlineData("prefs", "old")]
    public void ATornFileNeverCostsMoreThanTheLastWrite(string tornFile, string expected)
    {
        using var folder = new TempFolder();
        Save(folder, "old");
        Save(folder, "new");

        File.WriteAllText(folder.File(tornFile), "{\"Save\": \"ne");

        using var store = new Preferences(folder.File("prefs"));
        Assert.Equal((expected, false), (store.GetString("Save"), store.WasLost));
    }

    [Fact]
    public void AnUnreadableFileIsReportedAndKept()
    {
        using var folder = new TempFolder();
        File.WriteAllText(folder.File("prefs"), "precious rubbish");

        using (var store = new Preferences(folder.File("prefs")))
        {
            Assert.True(store.WasLost);
            store.SetInt("Fresh", 1);
        }

        // The store has saved its own data by now, so the unreadable text must have been moved or
        // copied aside, exactly once.
        Assert.Equal("precious rubbish", File.ReadAllText(Directory.GetFiles(folder.Path, "*.damaged-*").Single()));
    }

    [Fact]
    public void AFailedWriteIsReportedAndMadeUpByTheNextFlush()
    {
        using var folder = new TempFolder();
        // A plain file stands where the store needs a folder, which makes the write fail.
        File.WriteAllText(folder.File("data"), "in the way");
        using var store = new Preferences(folder.File("data/prefs"));
        store.SetInt("Count", 1);
        Assert.False(store.FlushAndWait());

        File.Delete(folder.File("data"));

        // No value was set since the failure, so this succeeds only if the store still knows that
        // Count is unsaved and creates the missing folder itself.
        Assert.True(store.FlushAndWait());
        Assert.True(File.Exists(folder.File("data/prefs")));
    }

    [Fact]
    public void LongValuesHaveFilesOfTheirOwnAndOutdatedOnesAreDeleted()
    {
        using var folder = new TempFolder();
        // This file holds its long values inline, and the saves that follow must move them out,
        // which brings it from over 200,000 characters to under 1000 bytes.
        File.WriteAllText(folder.File("prefs"), $$"""{ "Design": "{{Long('d')}}", "Texts": "{{Long('t')}}", "Save": "0" }""");
        for (int run = 1; run <= 3; run++)
            Save(folder, $"{run}");

        Assert.True(new FileInfo(folder.File("prefs")).Length < 1000);
        Assert.Equal(2, LongFiles(folder).Length);
        using var store = new Preferences(folder.File("prefs"));
        Assert.Equal((Long('d'), Long('t'), "3"), (store.GetString("Design"), store.GetString("Texts"), store.GetString("Save")));

        store.SetString("Design", Long('n'));
        store.Delete("Texts");
        // The files of the replaced and the deleted value need not go with the first save, but
        // after three only the new Design may be left.
        for (int save = 4; save <= 6; save++)
        {
            store.SetInt("Save", save);
            Assert.True(store.FlushAndWait());
        }

        Assert.Equal(Long('n'), File.ReadAllText(Assert.Single(LongFiles(folder))));
    }

    [Fact]
    public void AKillBetweenWritingTheTwoFilesLeavesThePreviousValues()
    {
        using var folder = new TempFolder();
        Save(folder, "old", design: Long('d'));
        byte[] before = File.ReadAllBytes(folder.File("prefs"));
        Save(folder, "new", design: Long('d'));
        // Putting the earlier main file back imitates a kill after the long value was written but
        // before the main file was. The half-written temporary file must neither be read nor
        // survive the next save.
        File.WriteAllBytes(folder.File("prefs"), before);
        File.WriteAllText(folder.File("prefs.values/Design-0123.txt.tmp"), "half a");

        using (var store = new Preferences(folder.File("prefs")))
            Assert.Equal(("old", Long('d')), (store.GetString("Save"), store.GetString("Design")));
        Save(folder, "newer", design: Long('d'));

        Assert.Equal(Long('d'), File.ReadAllText(Assert.Single(LongFiles(folder))));
    }

    /// <summary>
    /// A missing file and one with a single extra character are treated alike: the entry is dropped
    /// and reported, while Save keeps its newest value.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADamagedLongValueLeavesTheOthersIntact(bool isGone)
    {
        using var folder = new TempFolder();
        Save(folder, "1", design: Long('d'));
        Save(folder, "2", design: Long('d'));
        if (isGone)
            File.Delete(LongFiles(folder)[0]);
        else
            File.AppendAllText(LongFiles(folder)[0], "x");

        using var store = new Preferences(folder.File("prefs"));

        Assert.Equal(("2", false, true), (store.GetString("Save"), store.Has("Design"), store.WasLost));
    }

    [Fact]
    public void ValuesBeforeTheDamageAreKeptIfBothFilesAreDamaged()
    {
        using var folder = new TempFolder();
        Save(folder, "1", design: Long('d'));
        Save(folder, "2", design: Long('d'));
        // The text breaks off after the name Save, so Id can be rescued and Save reads as empty.
        // Design isn't mentioned at all and can only come from its own file.
        File.WriteAllText(folder.File("prefs"), "{ \"Id\": \"me\", \"Save\"");
        File.WriteAllText(folder.File("prefs.bak"), "rubbish");

        // This store is left undisposed on purpose, as disposing would save.
        var store = new Preferences(folder.File("prefs"));
        Assert.Equal(("me", "", Long('d')), (store.GetString("Id"), store.GetString("Save"), store.GetString("Design")));
        Assert.True(store.WasLost);

        // The program was killed before anything was written.
        using var next = new Preferences(folder.File("prefs"));
        Assert.Equal((Long('d'), true), (next.GetString("Design"), next.WasLost));
    }

    private static string Long(char letter) => new(letter, 100_000);

    private static string[] LongFiles(TempFolder folder) => Directory.GetFiles(folder.File("prefs.values"));

    /// <summary>
    /// Runs one whole session: open, set, and save by disposing. Without a design, the one stored
    /// earlier stays as it is.
    /// </summary>
    private static void Save(TempFolder folder, string value, string? design = null)
    {
        using var store = new Preferences(folder.File("prefs"));
        if (design is not null)
            store.SetString("Design", design);
        store.SetString("Save", value);
    }
}
