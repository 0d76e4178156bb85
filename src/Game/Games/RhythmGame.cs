using System.Numerics;

namespace Latchlight;

/// <summary>Things glide to keys or drums while a song plays. The player must strike each key just as something arrives there.</summary>
/// <remarks>The song plays only while things glide. The room's music is off until the game is solved, except while the player is in another view.</remarks>
/// <param name="notes">How many things glide to the keys.</param>
/// <param name="glide">How many seconds each one is on its way.</param>
/// <param name="near">How many seconds early the player can strike. The player can be late by as much, unless <c>Late</c> says otherwise.</param>
/// <param name="end">The time in the song when the game checks whether the player hit enough of them.</param>
public abstract class RhythmGame(RoomPart part, string song, int notes, double glide, double near, double end) : PuzzleGame(part)
{
    const double ResumeSeconds = 1;

    [FromDrawing] ClickButton[] clickBtns = null!; [FromDrawing] SceneObject[] petals = null!; [FromDrawing] Anim[] hits = null!, misses = null!;
    (ClickButton Button, SceneObject Pause, SceneObject Play)? stop;
    [FromDrawing] Anim? countIn = null; // plays before a run
    [FromDrawing] Anim? tooFew = null; // plays after a lost run

    readonly bool[] isMet = new bool[notes], isSpoilt = new bool[notes];
    Sound? music;
    double time, wait;
    bool isHeard, isLost;

    double BeginSeconds => countIn?.Seconds ?? .8;
    protected override bool IsMoving => false;
    protected override double SolveSeconds => 2;

    protected IReadOnlyList<bool> IsMet => isMet;
    bool IsStopped { get; set; }
    bool IsPlaying => IsOn && !Rests && !IsStopped && wait <= 0;

    /// <summary>The clip that each key plays when it is struck.</summary>
    protected abstract Anim[] Pressed { get; }
    protected abstract bool IsEnough { get; }
    /// <summary>How many seconds late the player can still strike.</summary>
    protected virtual double Late => near;
    /// <summary>True if the player starts the first song.</summary>
    protected virtual bool BeginsStopped => false;
    /// <summary>A letter on the keyboard for each key.</summary>
    protected virtual string Letters => "";
    /// <summary>The game is won as soon as the player has hit enough things, not at the end of the song.</summary>
    protected virtual bool EndsWhenEnough => false;
    /// <summary>Striking a key while something is still on its way there spoils that one.</summary>
    protected virtual bool SpoilsEarly => false;
    /// <summary>True if a note has gone by and can no longer be hit.</summary>
    protected bool IsGone(int note) => !isMet[note] && time > LandsAt(note) + Late;
    protected abstract int KeyOf(int note);
    /// <summary>Which of the petals in the drawing shows this note.</summary>
    /// <param name="count">How many petals there are.</param>
    protected virtual int PetalOf(int note, int count) => note % count;
    protected abstract double LandsAt(int note);
    protected abstract string SoundOf(int key);
    /// <summary>Draws something that glides. The way runs from 0, where it starts, to 1, its key.</summary>
    protected abstract void Place(SceneObject petal, int note, Vector2 key, float way);
    /// <summary>Shows how many the player has hit.</summary>
    protected abstract void Look();

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            if (IsStopped && stop is { } stopped) yield return stopped.Button;
            if (isLost) yield return new Gesture(clickBtns[0]) { When = () => !isLost || IsSolved };      // the next run may use other keys
            for (int i = 0; i < notes; i++)
            {
                int note = i;
                if (time >= LandsAt(note) || isMet[note] || isSpoilt[note] || IsSolved) continue;
                yield return new Gesture(clickBtns[KeyOf(note)]) { When = () => IsPlaying && time >= LandsAt(note) - near / 2 };
            }
        }
    }

    protected override void Init()
    {
        foreach (var (key, button) in clickBtns.Index())
        {
            button.clickSnd = "none";
            button.onDown += () => Strike(key);
        }
        stop?.Button.Visible = false;
        Draw();
    }

    /// <summary>Adds a button that pauses the song and resumes it.</summary>
    /// <param name="pause">The sign on the button while the song plays.</param>
    /// <param name="play">The sign on the button while the song is paused.</param>
    protected void Stop(ClickButton button, SceneObject pause, SceneObject play)
    {
        stop = (button, pause, play);
        button.onDown += () =>
        {
            IsStopped = IsOn && !IsStopped;
            Draw();
        };
    }

    protected override void Begin()
    {
        stop?.Button.Visible = true;
        ResetAll(true);
        IsStopped = BeginsStopped;
        Draw();
        KeepMoving(Advance);
        Routine.Start(Part, Listen);
        if (Letters == "") return;
        Finger.instance.Typed = letter =>
        {
            if (IsOn && !Rests && !IsStopped && Letters.IndexOf(letter) is >= 0 and var key) Strike(key);
        };
    }

    async Task Listen(Routine routine)
    {
        Part.MusicRests(true);
        while (!IsSolved)
        {
            await routine.Until(() => IsSolved || IsPlaying != isHeard);
            isHeard = IsPlaying;
            if (music?.playing != isHeard) music?.PlayOrPause(isHeard);
            if (Rests) Leave();
        }
        music?.Finish();
        Part.MusicRests(false);
    }

    /// <summary>Called when the player goes to another view. The song continues when the player is back.</summary>
    protected virtual void Leave() => wait = ResumeSeconds;

    void Advance(float seconds)
    {
        if (IsStopped || IsSolved) return;
        if (time == 0) CountIn();
        if (wait > 0) wait -= seconds;
        else time += seconds;
        Draw();
        if (time <= end || wait > 0) return;
        if (IsEnough) Finish();
        else if (isLost || tooFew == null) ResetAll(false);
        else
        {
            (isLost, wait) = (true, tooFew.Seconds);
            tooFew.Flash();
            PlayNewSound("ui.fail");
        }
    }

    void CountIn()
    {
        if (countIn == null) return;
        if (wait == BeginSeconds) PlayNewSound("countdown");
        countIn.Time = (float)(1 - Math.Max(0, wait) / BeginSeconds);
    }

    public override void ResetAll(bool isInstant)
    {
        music?.Finish();
        music = AudioManager.instance.NewSound(song, false, null, true);    // made in advance: this takes up to a second, and the beats can't wait for it
        (time, wait, IsStopped, isHeard, isLost) = (0, BeginSeconds, false, false, false);
        Array.Clear(isMet);
        Array.Clear(isSpoilt);
        Draw();
    }

    void Strike(int key)
    {
        Pressed[key].Flash();
        int note = Next(near);
        if (!IsPlaying || note < 0)
        {
            PlayNewSound("wood.tap");
            if (SpoilsEarly)
            {
                int early = IsPlaying ? Next(glide) : -1;
                if (early < 0) return;      // nothing is coming to this key, so nothing is lost
                isSpoilt[early] = true;
                Draw();
            }
            misses[key].Flash();
            return;
        }
        isMet[note] = true;
        hits[key].Flash();
        PlayNewSound(SoundOf(key));
        Draw();
        if (IsEnough && (EndsWhenEnough || note == notes - 1)) Finish();

        int Next(double ahead) => Enumerable.Range(0, notes).FirstOrDefault(i =>
            KeyOf(i) == key && !isMet[i] && !isSpoilt[i] && time < LandsAt(i) + Late && time > LandsAt(i) - ahead, -1);
    }

    void Draw()
    {
        foreach (var petal in petals) petal.Visible = false;
        for (int i = 0; i < notes && !IsSolved; i++)
        {
            float way = (float)(1 - (LandsAt(i) - time) / glide);
            if (way < 0 || time > LandsAt(i) + Late || isMet[i] || isSpoilt[i]) continue;
            var petal = petals[PetalOf(i, petals.Length)];
            petal.Visible = true;
            Place(petal, i, clickBtns[KeyOf(i)].Position, way);
        }
        if (stop is { } sign) (sign.Pause.Visible, sign.Play.Visible) = (!IsStopped, IsStopped);
        Look();
    }

    protected override async Task Solve(Routine routine)
    {
        IsStopped = true;
        for (int i = 0; i < notes; i++)
        {
            isMet[i] = true;
            Draw();
            await routine.Seconds(.01);
        }
    }

    protected override void DrawSolved()
    {
        stop?.Button.Visible = false;
        Draw();
    }
}
