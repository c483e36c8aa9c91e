/*
 * Holds the three word tables from which RandomUserName.Compose takes one or two words. Pick finds
 * a row as the seed's remainder by the table's Count, so adding or removing even one word
 * reassigns names all over the table, not just behind the change: seed 1000 picks row 148 of 426
 * words, but row 146 of 427. Swapping two words changes only the names that use those two rows.
 * Compose puts no separator between words, so an underscore that should show belongs to the word
 * itself, as in "Turbo_" and "_GG": "Turbo_" and "Alex" join to "Turbo_Alex".
 */
namespace Slipline.Game.Events;

/// <summary>
/// The words that rivals' names are made of. A table's size and order decide which name a row gets. Read a new word together with
/// its neighbours from the other tables: two harmless words can join to a rude one, or to the name of a known person.
/// </summary>
internal static class UserNameWords
{
    /// <summary>426 given names and family names.</summary>
    public static readonly IReadOnlyList<string> UniqueNamesPool = Words(
        """
        Alex Taylor Jordan Abel Ada Noor Adela Adrian Sakura Aiden Aiko Aisha Zahra Alan Alba Albert Alec Alena Alfie Alice Tunde
        Alma Amara Amir Amy Anders Andre Anika Anna Anton Aria Ariel Arjun Arlo Arne Kwame Asha Astrid Aurora Ava Avery Axel Ayla
        Bao Basil Bea Bella Ben Benno Berta Bianca Bjorn Blake Bodhi Boris Bram Brenda Brian Brooke Bruno Caleb Callum Camila Carla
        Carlos Carmen Casey Cato Cecil Celia Chen Chloe Chris Cian Clara Cleo Cody Colin Cora Cosmo Craig Cyril Dalia Damon Ayumi
        Daniel Dante Daria Dario David Dean Delia Denis Linh Lucia Dina Dmitri Dora Santiago Emeka Dylan Farid Edgar Edith Eero
        Elena Eli Leila Elliot Elsa Mehmet Emma Enid Eric Erin Esme Ethan Eva Evan Ezra Fabio Farah Naveen Femi Fern Finn Fiona
        Flora Frank Freya Frida Gabe Gavin Gemma Georg Gia Sunita Glen Goran Grace Vikram Gus Hank Hanna Harper Harry Hazel Yuna
        Helen Henry Hiro Holly Hugo Haruki Abigail Alvin Igor Amelie Imani Ines Ingrid Irene Iris Anouk Isla Ivan Ivy Antonia Jade
        Jamal James Aurelio Jasper Javier Jean Jenna Barnaby Jin Joel Benedict Jorge Josie Juan Bruna Julia June Kai Kamal Kara
        Karim Karl Kate Camille Celeste Clemens Kim Kira Klaus Kofi Kyle Clive Lara Connor Cornelia Leah Lena Leo Davina Levi Liam
        Lila Lina Linus Logan Louis Luca Lucy Luis Luna Lydia Mads Maeve Malik Mara Marco Maria Marta Mateo Delphine Maya Mei Mia
        Mika Milan Milo Mina Mira Molly Nadia Naomi Nate Neil Nell Nico Nils Desmond Noah Noel Nora Odin Olga Oliver Omar Dominic
        Orla Oscar Otto Owen Pablo Paige Paolo Paula Pavel Pedro Petra Elodie Pia Piotr Priya Emilio Estelle Ravi Remy Rena Rhys
        Riley Rita Robin Rohan Roman Rory Fabian Faye Ruby Rudy Felicity Ryan Sage Sam Sara Sasha Fergus Florian Gareth Gilbert
        Simon Sofia Gloria Soren Stella Sven Talia Tara Tariq Tess Theo Tiago Tilda Timo Toby Gwen Troy Harriet Hector Vera Victor
        Viola Vito Wade Wanda Will Wren Helga Henrik Yara Yuki Howard Yusuf Zack Zeno Zoe Alvarez Archer Baker Barnes Becker Berg
        Bishop Blanc Brandt Brooks Bruni Nakamura Nguyen Chapman Clarke Adeyemi Costa Cruz Dalton Diaz Duarte Dubois Duval Ellis
        Evans Farrell Fischer Haddad Flores Foster Garcia Gomez Graham Sharma Mensah Hale Hansen Hayes Holm Hughes Ibarra Rahman
        Jansen Jensen Yamada Khan Klein Koval Kowalski Lambert Andrews Lopez Lund Marsh Mendes Meyer Bauer Mori Murphy Nagy Novak
        Nunes Okafor Olsen Ortiz Bennett Park Patel Pereira Petrov Porter Ramos Reed Reyes Rivera Bergman Romano Santos Sato Silva
        Singh Sousa Coleman Tanaka Torres Turner Dawson Vega Vogel Walsh Weber Wells Yang Young Ziegler
        """
    );

    /// <summary>210 words that stand before a name.</summary>
    public static readonly IReadOnlyList<string> NickPrefixes = Words(
        """
        xX The Mr Ms Turbo_ Fleet Darting Quick Speedy Nimble Agile Brisk Zippy Snappy Hasty Flying Gliding Sliding Rolling Racing
        Drifting Cruising Coasting Downhill Dashing Soaring Offroad Spinning Weaving Sideways Overdrive Redline Octane Nitro_
        Autobahn Freeway Boulevard Grip Pit Crossroad Rally_ Track Tunnel Rev Lakeside Piston Camber Alpine Polar Kerb Delta Tarmac
        Gravel Highway Moonlit Canyon Starlit Daybreak Metro Desert Arctic Galactic Island Plasma Valley Forest Prairie Digital
        Meadow Summit Lagoon Glacier Autumn Winter Arcade Spring Midnight Sunset Magenta Dawn Dusk Twilight Noon Lunar Solar Astro
        Cosmic Stellar Bronze Comet Nova Neon Laser Pixel Retro Cyber Hyper Pearl Giga Micro Proto Quantum Vector Static Electric
        Magnetic Opal Azure Cobalt Copper Coral Crimson Emerald Golden Topaz Ivory Lilac Lime Maroon Mint Ochre Olive Quartz Scarlet
        Teal Violet Chilly Foggy Rainy Snowy Tidy Sunny Windy Cloudy Frosty Breezy Dandy Sandy Rusty Shiny Glossy Smooth Velvet
        Marble Granite Brave Bold Calm Sparkling Cosy Daring Eager Polite Gentle Happy Humble Jolly Keen Lucky Merry Mighty Noble
        Plucky Proud Quiet Sleepy Steady Witty Zesty Lofty Mellow Cheery Dapper Chill Cheeky Rare Pro Rookie Casual Captain Major
        Chief Doctor Prof Coach Fearless Baron Duke Mythic Novice Squire Scout Cadet Skipper Cool Super Real Jazzy Almost Always
        Maybe Simply Totally Peppy Hey Dr Ace El Le Nifty
        """
    );

    /// <summary>212 words that stand behind a name. One row in eight shows such a word alone, so few are numbers or tags.</summary>
    public static readonly IReadOnlyList<string> NickSuffixes = Words(
        """
        Xx 99 1337 Driver Drifter Roadster Runner Cruiser Coupe Glider Slider Weaver Dodger Pacer Sprinter Buggy Champ Maestro Hero
        Wizard Bonnet Ranger Nomad Voyager Pilot Dashboard Fan Headlight Toolbox Sidecar Motors Works Wheels Tyres Gears Clutch Paddock
        Spoiler Axle Spark Throttle Checkpoint Chicane Hairpin Corner Lap Signpost Shortcut Grid Flag Podium Trophy Medal Navigator
        Sprint Drift Slide Painter Boost Drummer Ukulele Zoom Vroom Dash Rush Bolt Streak Blur Breeze Gust Storm Thunder Cyclone
        Meteor Rocket Orbit Nebula Quasar Photon Pulse Marimba Accordion Ember Clarinet Harmonica Echo Mirage Otter Badger Bison
        Cheetah Condor Coyote Armadillo Dingo Dolphin Buffalo Elk Ferret Camel Chipmunk Gecko Cricket Flamingo Heron Ibex Iguana
        Hippo Koala Lemur Llama Kingfisher Magpie Marmot Mantis Moose Narwhal Ladybug Ocelot Orca Osprey Owl Panda Parrot Platypus
        Puffin Quail Rhino Raven Dumpling Sloth Popcorn Squid Stork Radish Tapir Turnip Toucan Turtle Walrus Wombat Pumpkin Zebra
        Lemonade Meerkat Lobster Bagel Biscuit Cookie Mango Noodle Pancake Pretzel Waffle Cinnamon Byte Combo Nutmeg Level Plays
        Backpack Prime Plus Blanket Two Five Sunflower Dandelion Zero Lantern Birch Juniper Avalanche 07 Saffron Maple Cedar 21
        Willow Thistle Clover 42 Drizzle 64 77 Ripple Whistle 101 Rainbow Icicle 360 404 Cello Tango Polka Samba _GG Jigsaw _TV
        Juggler _4x4 _Jr Kite Eleven Teapot _V8 Marmalade _RPM Pocket Twelve J K
        """
    );

    /// <summary>
    /// Splits a table's text once, when the class is initialised, and keeps the words in reading
    /// order, so the first word is row 0. The line breaks of a raw string are those of the source
    /// file, hence both '\r' and '\n' are separators; a "\r\n" pair leaves an empty piece between
    /// them, which RemoveEmptyEntries drops, so that the row numbers do not depend on the line
    /// endings. A space ends a word, so an entry cannot contain one. Repeated words are kept, and
    /// each copy takes a row of its own. A table must not be empty, because Pick divides by its
    /// Count.
    /// </summary>
    private static string[] Words(string text) => text.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
}
