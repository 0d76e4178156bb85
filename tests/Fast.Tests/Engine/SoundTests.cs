using GameSound;

namespace Engine.Tests;

public class SoundTests
{
    const int Block = 441;                                      // a hundredth of a second

    static readonly SoundBank Bank = new("""
        ping = sine 440 len .5
        hum = sine 300 ; loop 1
        song = sine 100 ; loop 1 song 1
        tick = sine 900 len .05
        note = sine 900 len .05 ; vary 0
        """, "", "");

    static SoundSource Open(SoundMixer mixer, string name, bool loop = false)
    {
        var source = mixer.Open(name)!;
        source.Loop = loop;
        return source;
    }

    /// <summary>The next samples of the left channel.</summary>
    static float[] Hear(SoundMixer mixer, int samples)
    {
        var both = new float[2 * samples];
        mixer.Mix(both);
        return [.. both.Where((_, i) => i % 2 == 0)];
    }

    static float Peak(float[] heard) => heard.Max(Math.Abs);

    [Test]
    public void Time_passes_without_a_device([Values] bool muted)
    {
        var mixer = new SoundMixer(Bank, patient: true);
        var (ping, hum) = (Open(mixer, "ping"), Open(mixer, "hum", loop: true));
        ping.Muted = hum.Muted = muted;
        Assert.That((ping.Playing, ping.Ended, ping.Position), Is.EqualTo((false, false, 0d)));
        Assert.That(ping.Length, Is.EqualTo(Bank.Get("ping")!.Seconds));

        ping.Play();
        hum.Play();
        mixer.Advance(.25);
        ping.Pause();
        mixer.Advance(1);
        Assert.That((ping.Playing, ping.Position, hum.Position), Is.EqualTo((false, .25, .25)));

        ping.Resume();
        for (int frame = 0; frame < 6; frame++) mixer.Advance(1 / 30d);
        Assert.That(ping.Playing);
        Assert.That(ping.Position, Is.EqualTo(.45).Within(.0001));
        mixer.Advance(.2);
        Assert.That((ping.Playing, ping.Ended, ping.Position, hum.Playing), Is.EqualTo((false, true, ping.Length, true)));

        ping.Resume();
        Assert.That((ping.Playing, ping.Position), Is.EqualTo((true, 0d)));
        mixer.Advance(.1);
        ping.Rewind();
        Assert.That((ping.Playing, ping.Position), Is.EqualTo((true, 0d)));
        mixer.Advance(.1);
        ping.Stop();
        mixer.Advance(.1);
        Assert.That((ping.Playing, ping.Ended, ping.Position), Is.EqualTo((false, false, 0d)));
    }

    [Test]
    public void A_device_plays_a_sound_to_its_end_and_a_loop_for_ever()
    {
        var mixer = new SoundMixer(Bank, patient: true);
        var ping = Open(mixer, "ping");
        ping.Play();
        var wave = Bank.Get("ping")!;
        float[] heard = Hear(mixer, wave.Samples.Length + Block);
        Assert.That(heard, Is.EqualTo(wave.Samples.Select(s => s / 32768f).Concat(new float[Block])));     // a single sound isn't changed
        Assert.That((ping.Playing, ping.Ended, ping.Position), Is.EqualTo((false, true, ping.Length)));

        var hum = Open(mixer, "hum", loop: true);
        hum.Play();
        Hear(mixer, SoundWave.Rate * 5 / 2);
        Assert.That((hum.Playing, hum.Position), Is.EqualTo((true, .5)));
        Assert.That(Peak(Hear(mixer, Block)), Is.GreaterThan(.1));
        hum.Muted = true;
        Hear(mixer, 10 * Block);
        Assert.That((Peak(Hear(mixer, Block)), hum.Position), Is.EqualTo((0f, .62)));
    }

    [Test]
    public void Nothing_clicks()
    {
        var mixer = new SoundMixer(Bank, patient: true);
        var hum = Open(mixer, "hum", loop: true);
        var heard = new List<float>();
        // A block holds three waves. Each change comes a quarter of a wave later than the one before, so some meet the wave at its highest.
        Action[] changes =
        [
            hum.Play, hum.Pause, hum.Resume, () => hum.Volume = .2f, () => hum.Volume = 1,
            hum.Play, () => hum.Muted = true, () => hum.Muted = false, hum.Stop,
        ];
        foreach (var change in changes)
        {
            for (int quarter = 0; quarter < 4; quarter++)
            {
                hum.Muted = false;
                hum.Volume = 1;
                hum.Resume();
                heard.AddRange(Hear(mixer, 10 * Block + quarter * Block / 12));
                change();
                heard.AddRange(Hear(mixer, 10 * Block));
            }
        }
        float loud = Peak([.. heard]), step = heard.Zip(heard.Skip(1), (a, b) => Math.Abs(a - b)).Max();
        Assert.That(step, Is.LessThan(.06 * loud));             // the wave itself climbs by .043
    }

    [Test]
    public void Sounds_add_up_but_are_never_clipped()
    {
        var mixer = new SoundMixer(Bank, patient: true);
        float Loudest(int sounds)
        {
            for (int i = 0; i < sounds; i++) Open(mixer, "hum", loop: true).Play();
            Hear(mixer, 20 * Block);
            return Peak(Hear(mixer, Block));
        }
        float one = Loudest(1), two = Loudest(1), many = Loudest(20);
        Assert.That(two, Is.EqualTo(Math.Min(1, 2 * one)).Within(.01));
        Assert.That(many, Is.EqualTo(1).Within(.01).And.LessThanOrEqualTo(1));
        Assert.That(Hear(mixer, Block).Count(s => Math.Abs(s) > .99), Is.LessThan(Block / 4));     // still round, not flat
    }

    [TestCase("tick", 4)]
    [TestCase("note", 1)]
    [TestCase("ping", 1)]
    public void Short_sounds_have_several_takes_but_no_note_is_out_of_tune(string name, int takes) =>
        Assert.That(Enumerable.Range(0, 8).Select(_ => Bank.Get(name)).Distinct().Count(), Is.EqualTo(takes));

    [Test]
    public void The_recipe_of_every_sound_can_be_read()
    {
        var bank = new SoundBank();
        Assert.Multiple(() =>
        {
            foreach (string name in bank.Names.Concat(bank.Sounds)) Assert.DoesNotThrow(() => bank.IsTune(name), name); // this reads the recipe
        });
    }

    [Test]
    public void Every_part_that_answers_by_its_name_has_a_sound()
    {
        var bank = new SoundBank();
        var voices = Art.Markup.Load(Content.File("content/parts/01-names.svg")).Children.Where(list => list.Name == "voices")
            .SelectMany(list => list.Attributes);
        Assert.That(voices.Select(voice => voice.Name).Where(sound => !bank.Has(sound)), Is.Empty);
    }

    [Test]
    public void Only_one_tune_is_heard()
    {
        var mixer = new SoundMixer(Bank, patient: true);
        var (music, radio, hum) = (Open(mixer, "song", loop: true), Open(mixer, "song", loop: true), Open(mixer, "hum", loop: true));
        music.IsBackground = true;
        radio.Volume = hum.Volume = .01f;                       // so that only the music is measured
        bool MusicIsHeard()
        {
            Hear(mixer, SoundWave.Rate / 2);
            return Peak(Hear(mixer, Block)) > .1;
        }

        music.Play();
        hum.Play();
        Assert.That(MusicIsHeard(), "over any sound");
        radio.Play();
        Assert.That(MusicIsHeard(), Is.False, "under another tune");
        radio.Muted = true;
        Assert.That(MusicIsHeard(), "when that can't be heard");
        radio.Stop();
        mixer.MusicRests = true;
        Assert.That(MusicIsHeard(), Is.False, "where it rests");
        mixer.MusicRests = false;
        Assert.That(MusicIsHeard(), "again");
    }

    [Test]
    public void All_sounds_stand_still_while_the_window_is_minimised()
    {
        var mixer = new SoundMixer(Bank, patient: true);
        var hum = Open(mixer, "hum", loop: true);
        hum.Play();
        Hear(mixer, 10 * Block);
        mixer.Rests = true;
        Hear(mixer, 2 * Block);
        double reached = hum.Position;
        Assert.That((Peak(Hear(mixer, 50 * Block)), hum.Position), Is.EqualTo((0f, reached)));
        Assert.That(reached, Is.LessThan(.13), "a game played to its beat pauses, too");
        mixer.Rests = false;
        Hear(mixer, 2 * Block);
        Assert.That(Peak(Hear(mixer, Block)), Is.GreaterThan(.1));
    }

    [Test]
    public void A_sound_is_made_while_the_game_goes_on()
    {
        var mixer = new SoundMixer(new SoundBank());
        var music = mixer.Open("BGM", "Elmaq")!;                // takes half a second
        music.Play();
        Assert.That((Peak(Hear(mixer, Block)), music.Playing, music.Ended, music.Length), Is.EqualTo((0f, true, false, 0d)));
        Assert.That(() => music.Length, Is.GreaterThan(70).After(20_000, 10));
        Assert.That(Peak(Hear(mixer, SoundWave.Rate)), Is.GreaterThan(.01));     // from its start, however late it is made
        Assert.That(mixer.Open("no such sound"), Is.Null);
    }

    [Test]
    public void The_device_mixes_while_the_game_presses_everything()
    {
        var mixer = new SoundMixer(Bank, patient: true);
        SoundSource[] sources = [.. Enumerable.Range(0, 30).Select(i => Open(mixer, i % 3 == 0 ? "hum" : "ping", loop: i % 3 == 0))];
        Assert.That(sources, Has.All.Property(nameof(SoundSource.Length)).Positive);      // now all are made
        bool done = false;
        int mixed = 0;
        long allocated = -1;
        float loudest = 0;
        var device = new Thread(() =>
        {
            var block = new float[2 * Block];
            mixer.Mix(block);
            long before = GC.GetAllocatedBytesForCurrentThread();
            while (!Volatile.Read(ref done))
            {
                mixer.Mix(block);
                Interlocked.Increment(ref mixed);
                foreach (float sample in block) loudest = Math.Max(loudest, Math.Abs(sample));
            }
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        });
        device.Start();

        var chance = new Random(1);
        var watch = System.Diagnostics.Stopwatch.StartNew();
        int wrong = 0;
        while (watch.ElapsedMilliseconds < 500 || Volatile.Read(ref mixed) < 1000)           // on a busy machine, the device has its turn later
        {
            var source = sources[chance.Next(sources.Length)];
            switch (chance.Next(5))
            {
                case 0: source.Pause(); break;
                case 1: source.Resume(); break;
                case 2: source.Stop(); break;
                case 3: source.Volume = chance.NextSingle(); break;
                default:                                        // the game must not take an old place or end for the new one
                    int before = Volatile.Read(ref mixed);
                    source.Play();
                    double now = source.Ended ? source.Length : source.Position;
                    if (now > (Volatile.Read(ref mixed) - before + 1.5) * Block / SoundWave.Rate) wrong++;
                    break;
            }
        }
        foreach (var source in sources) source.Stop();
        int last = Volatile.Read(ref mixed);
        SpinWait.SpinUntil(() => Volatile.Read(ref mixed) > last + 10);
        Volatile.Write(ref done, true);
        device.Join();
        Assert.That(wrong, Is.Zero);
        Assert.That(allocated / mixed, Is.LessThan(24), "mixing allocates no memory, not even the smallest object; the runtime itself may, now and then");
        Assert.That(loudest, Is.InRange(.1f, 1f));
        Assert.That(Peak(Hear(mixer, Block)), Is.Zero);
    }
}
