/*
 * Lays out buttons that skip time, finish goals or reset parts of the progress. Build only wires
 * captions to methods of Cheats and ResetCheats and keeps no state, so the work happens there, at
 * the press. Amounts of time are passed as seconds.
 */
using static Greenstack.Game.CheatLook;

namespace Greenstack.Game;

/// <summary>The cheat panel's tab for skipping time and for resets.</summary>
internal static class TimePage
{
    private const double Minute = 60;
    private const double Hour = 60 * Minute;
    /// <summary>
    /// Comes to 31,536,000 seconds, with no leap day.
    /// </summary>
    private const double Year = 365 * 24 * Hour;

    public static Column Build()
    {
        // Needs a variable because the same field is both placed in the row and read by the button
        // next to it.
        InputField seconds = Field("Seconds", "900");
        return Page(
            Heading("Skip timers and income"),
            Line(Tone.Blue, Skip("+1 min", Minute), Skip("+1 h", Hour), Skip("+6 h", 6 * Hour)),
            Line(
                seconds,
                Taking(seconds, Tone.Blue, "Skip seconds", Year, Cheats.SkipTime),
                Control(Tone.Blue, "Income report", Cheats.IdleIncome)),
            Heading("Finish"),
            Line(Control(Tone.Green, "All goals", Cheats.FinishGoals)),
            Heading("Reset"),
            Line(
                Control(Tone.Violet, "All cooldowns", ResetCheats.ResetManagerCooldowns),
                Control(Tone.Violet, "Goals", ResetCheats.ResetGoals).Named("Reset goals"),
                Control(Tone.Violet, "Deliveries", ResetCheats.ResetDeliveries)),
            Line(
                Control(Tone.Violet, "Daily gift", ResetCheats.ResetDailyRewardTimer),
                Control(Tone.Violet, "Skipped time", ResetCheats.ResetSkippedTime),
                Control(Tone.Violet, "Referral crates", ResetCheats.ResetReferralCrates)),
            Line(Control(Tone.Red, "Events and inventory", ResetCheats.ResetEvents)));
    }

    /// <summary>
    /// The amount is fixed when the button is built: "+6 h" skips 6 * 3,600 = 21,600 seconds at
    /// each press.
    /// </summary>
    private static Cheat Skip(string caption, double seconds) => new(caption, () => Cheats.SkipTime(seconds));
}
