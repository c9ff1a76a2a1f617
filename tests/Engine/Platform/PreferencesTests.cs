namespace Greenstack.Tests;

public class PreferencesTests : WorldTest
{
    [Fact]
    public void The_newest_of_many_flushes_is_what_the_next_start_finds()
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

    [Theory]
    [InlineData("prefs.tmp", "new")]
    [InlineData("prefs", "old")]
    public void A_torn_file_never_costs_more_than_the_last_write(string tornFile, string expected)
    {
        using var folder = new TempFolder();
        Save(folder, "old");
        Save(folder, "new");

        File.WriteAllText(folder.File(tornFile), "{\"Save\": \"ne");

        using var store = new Preferences(folder.File("prefs"));
        Assert.Equal((expected, false), (store.GetString("Save"), store.WasLost));
    }

    [Fact]
    public void A_file_beyond_saving_is_reported_and_kept()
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
    public void A_failed_write_is_reported_and_made_up_by_the_next_flush()
    {
        using var folder = new TempFolder();
        using var store = new Preferences(folder.File("missing/prefs"));
        store.SetInt("Count", 1);
        Assert.False(store.FlushAndWait());

        Directory.CreateDirectory(folder.File("missing"));

        Assert.True(store.FlushAndWait());
        Assert.True(File.Exists(folder.File("missing/prefs")));
    }

    private static void Save(TempFolder folder, string value)
    {
        using var store = new Preferences(folder.File("prefs"));
        store.SetString("Save", value);
    }
}
