/*
 * Checks that CloudSaves returns a readable save unchanged, and otherwise the version written
 * before it.
 */
using Greenstack.Services;

namespace Greenstack.Tests;

public sealed class CloudSavesTests
{
    [Theory]
    [InlineData("""{ "Tokins": 2, "Name": "Zoë" }""", """{ "Tokins": 2, "Name": "Zoë" }""")]
    [InlineData("""{ "Tokins": 2, "Na""", """{ "Tokins": 1 }""")]
    public void ADamagedSaveFallsBackToThePreviousOne(string onDisk, string found)
    {
        using var folder = new TempFolder();
        var store = new BackendStore(folder.Path);
        store.Write("saves", "me", """{ "Tokins": 1 }""");
        // The second write turns the first into the previous version; the file is then overwritten
        // without the store, which leaves that version alone.
        store.Write("saves", "me", "{}");
        File.WriteAllText(folder.File("saves/me.json"), onDisk);

        Assert.Equal(found, new CloudSaves(store).Find("me"));
    }
}
