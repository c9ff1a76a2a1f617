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
        string value = string.Concat(Enumerable.Repeat("\"ë🌱\n", 9000));
        using (var store = new Preferences(folder.File("prefs")))
            store.SetString("Long", value);

        using var reopened = new Preferences(folder.File("prefs"));
        Assert.Equal(value, reopened.GetString("Long"));
    }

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
    public void AFileBeyondSavingIsReportedAndKept()
    {
        using var folder = new TempFolder();
        File.WriteAllText(folder.File("prefs"), "precious rubbish");

        using (var store = new Preferences(folder.File("prefs")))
        {
            Assert.True(store.WasLost);
            store.SetInt("Fresh", 1);
        }

        Assert.Equal("precious rubbish", File.ReadAllText(Directory.GetFiles(folder.Path, "*.damaged-*").Single()));
    }

    [Fact]
    public void AFailedWriteIsReportedAndMadeUpByTheNextFlush()
    {
        using var folder = new TempFolder();
        File.WriteAllText(folder.File("data"), "in the way");
        using var store = new Preferences(folder.File("data/prefs"));
        store.SetInt("Count", 1);
        Assert.False(store.FlushAndWait());

        File.Delete(folder.File("data"));

        Assert.True(store.FlushAndWait());
        Assert.True(File.Exists(folder.File("data/prefs")));
    }

    private static void Save(TempFolder folder, string value)
    {
        using var store = new Preferences(folder.File("prefs"));
        store.SetString("Save", value);
    }
}
