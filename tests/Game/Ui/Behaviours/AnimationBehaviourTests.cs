/*
 * Checks components that animate, time or switch scene objects by attaching them to objects,
 * running simulated time and reading the result. World, Step and Advance come from the base class
 * WorldTest; the exceptions are the rotation and selector tests, which call the component directly
 * and need no time. Expected values follow from the settings in each test, with tolerances where
 * frames do not hit a moment exactly.
 */
namespace Greenstack.Tests;

public sealed class AnimationBehaviourTests : WorldTest
{
    [Theory]
    [InlineData(1, 1.1f)]
    [InlineData(2, 1.2f)]
    [InlineData(3.5, 1.05f)]
    [InlineData(5, 1.1f)]
    public void APulseGrowsAndShrinksInTurn(double seconds, float zoom)
    {
        // At speed 0.5 the way from 1 to 1.2 takes two seconds, and the way back as long. At 3.5
        // seconds the pulse is three quarters of the way back: 1.2 - 0.15 = 1.05.
        var pulse = new ConstantPulse { minimum = 1, maximum = 1.2f, speed = 0.5f, isPulsing = true };
        World.Root.AddChildWith(pulse);
        Advance(seconds);
        Assert.Equal(zoom, pulse.Owner.Zoom, 0.01f);
    }

    [Theory]
    [InlineData(1.9, 999)]
    [InlineData(2.5, 0)]
    [InlineData(4, -150)]
    [InlineData(5.25, 75)]
    public void AShineSweepsForOneSecondInThree(double seconds, float x)
    {
        // The 999 shows that nothing touches X for the first two seconds. The sweep then runs from
        // 150 to -150 within a second and rests there until second 5, so a quarter second later it
        // is at 75.
        var shine = new SceneObject { X = 999 };
        World.Root.AddChildWith(new ButtonShineAnimation { Shine = shine });
        Advance(seconds);
        Assert.Equal(x, shine.X, 16f);
    }

    [Theory]
    [InlineData(true, "1201201")]
    [InlineData(false, "123----")]
    public void AFlipBookRepeatsOrHidesItself(bool repeat, string expected)
    {
        SpriteRenderer renderer = World.Root.AddChildWith(new SpriteRenderer());
        Sprite[] frames = [.. "0123".Select(digit => new Sprite($"{digit}", default))];
        SpriteRendererAnimation book = renderer.Owner.Add(new SpriteRendererAnimation { frames = frames, repeat = repeat });
        Step();
        // Each expected character costs one step of 0.06 seconds, as Concat draws the lazy
        // sequence one by one. A repeating book goes from 2 back to 0 without showing 3; the other
        // shows 3 and then disables its renderer.
        Assert.Equal(expected, string.Concat(expected.Select(_ =>
        {
            World.Step(0.06);
            return renderer.Enabled ? renderer.Sprite?.Name : "-";
        })));

        book.Resume();
        World.Step(0.06);
        Assert.True(renderer.Enabled);
    }

    [Fact]
    public void TwoStripsStayJoinedWhileTheyScroll()
    {
        var sprite = new Sprite("strip", new Rect(0, 0, 10, 30));
        SpriteRenderer[] strips = [new(sprite), new(sprite)];
        // Each strip is 30 high and is given the other as its partner, so that the one that wraps
        // can join the end of the other.
        for (int i = 0; i < 2; i++)
            World.Root.AddChildWith(strips[i]).Owner
                .With(new SpriteTextureScroll { yTarget = -30, sprite = strips[1 - i] }).Y = 30 * i;
        Step(1000);
        Assert.InRange(Math.Abs(strips[0].Owner.Y - strips[1].Owner.Y), 29.3f, 30.01f);
        Assert.All(strips, strip => Assert.InRange(strip.Owner.Y, -30, 30));
    }

    [Fact]
    public void RotationsRepeatWithTheSameSaltAndDoNotRollTheDice()
    {
        Dice.Seed(5);
        float[] first = Turn(3);
        Assert.Equal(first, Turn(3));
        Assert.NotEqual(first, Turn(4));
        // The first number of an equally seeded Random is still to come, which proves that the
        // turns drew nothing from Dice.
        Assert.Equal(new Random(5).NextSingle(), Dice.Value);

        static float[] Turn(int salt)
        {
            var parent = new SceneObject { Children = [new(), new(), new()] };
            parent.Add(new RandomizeChildRotation { RandomSalt = salt }).Refresh();
            return [.. parent.Children.Select(child => child.Rotation)];
        }
    }

    [Fact]
    public void DelaysCountOnlyWhileTheObjectIsActive()
    {
        SceneObject hidden = World.Root.AddChildWith(new DisableAfterDelay(1)).Owner;
        hidden.Add(new DestroyAfterDelay(1.5f));
        Advance(5);
        // The object goes inactive after one second, so the destroy delay stands at about 1 of 1.5
        // despite the five seconds. Once active again it survives 0.4 more (1.4) but not another
        // 0.2 (1.6).
        Assert.Equal((false, true), (hidden.Active, hidden.IsAlive));
        hidden.Active = true;
        Advance(0.4);
        Assert.True(hidden.IsActiveInScene);
        Advance(0.2);
        Assert.False(hidden.IsAlive);
    }

    [Theory]
    [InlineData(1, "-x-")]
    [InlineData(5, "xxx")]
    [InlineData(-1, "xxx")]
    public void ASelectorShowsOneObjectOrChangesNothing(int selection, string expected)
    {
        var selector = new GameObjectActiveSelector { GameObjects = [new(), new(), new()] };
        // The index counts from zero, so 1 shows the middle object. An index outside the list
        // leaves the three as they were.
        selector.SetSelection(selection);
        Assert.Equal(expected, string.Concat(selector.GameObjects.Select(option => option.Active ? 'x' : '-')));
    }
}
