/*
 * Checks the random outfits of the staff: a drawn outfit fills its slots in one skin tone, and the
 * staff look different from each other but the same after a restart.
 */
namespace Greenstack.Tests;

public sealed class OutfitTests : GrowRoomTest
{
    private static readonly string[] Tones = ["fair", "amber", "dark", "tan", "brown"];

    [Fact]
    public void EveryDrawnOutfitIsWholeOfOneSkinToneAndCanBePutOnAgain()
    {
        var outfit = new Outfit(new Puppet("worker"));
        for (int i = 0; i < 500; i++)
        {
            outfit.Randomize();
            // The copy keeps the draw as it was, so the comparison below notices a slot changed by
            // the later calls.
            ClothingSprites drawn = outfit.ClothingSlots with { };

            Sprite?[] slots = [.. typeof(ClothingSprites).GetProperties().Select(slot => (Sprite?)slot.GetValue(drawn))];
            Assert.DoesNotContain(null, slots);
            // Only name endings that are tones are compared; a sprite ending in "-tan" demands a
            // skintone of 3, its index in Tones.
            Assert.All(slots.Select(sprite => sprite!.Name.Split('-')[^1]).Intersect(Tones), tone =>
                Assert.Equal(Tones[(int)outfit.skintone], tone));

            outfit.RandHead();
            outfit.SetParts();
            Assert.Equal(drawn, outfit.ClothingSlots);
        }

        Assert.Empty(Game.Complaints);
    }

    [Fact]
    public void TheStaffAllDifferAndAreTheSameAfterARestart()
    {
        PlantTables(100, 100, 100, 100, 100);
        Game.Step();
        List<string> staff = Staff();

        Game.Restart().FinishBoot().Step();

        // One outfit beyond the active workers is expected in the room.
        Assert.Equal(Room.Plots.Sum(table => table.ActiveWorkers.Count) + 1, staff.Distinct().Count());
        Assert.Equal(staff, Staff());
    }

    private static List<string> Staff() => GameScene.Required.Owner.FindAllBelow<Outfit>().Select(outfit => outfit.ClothingSlots)
        .Select(worn => $"{worn.Head?.Name} {worn.Hair?.Name} {worn.Eyes?.Name} {worn.Torso?.Name}").ToList();
}
